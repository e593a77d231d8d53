#version 330

layout(location = 0) in vec3 point;

// Of the facet whose last corner this is: colours that are worked out here hold for the whole facet.
layout(location = 1) in vec3 normal;

// Alpha 1 is lit by the world, 0 glows by itself.
layout(location = 2) in vec4 paint;
layout(location = 3) in float bone;

// Three columns for each bone.
uniform vec4 bones[96];
uniform mat4 toWorld;
uniform mat4 toScreen;

// To the light and to the eye.
uniform vec3 sunDirection;
uniform vec3 eyeDirection;

uniform vec3 sun;
uniform vec3 sky;
uniform vec3 ground;
uniform vec4 rim;

#ifdef LAMPS
// Short lights of shots and blasts: place and radius, then colour.
uniform vec4 lamps[2];
uniform vec4 lampColors[2];
#endif

uniform vec3 tint;

// With alpha: what glows has this colour instead of its own.
uniform vec4 glowing;
uniform vec3 flash;

out vec3 albedo;
flat out vec3 light;
flat out vec3 extra;
flat out float glow;

#if defined(MOOD) || defined(GROUND)
out vec3 place;
#endif
#ifdef GROUND
flat out float level;
#endif

// Light adds up in squares; screens show its root.
vec3 shown(vec3 light)
{
    return sqrt(light);
}

void main()
{
    vec4 p = vec4(point, 1.0);
    int b = int(bone + 0.5) * 3;
    vec4 world = vec4(dot(bones[b], p), dot(bones[b + 1], p), dot(bones[b + 2], p), 1.0) * toWorld;
    vec3 turned = vec3(dot(bones[b].xyz, normal), dot(bones[b + 1].xyz, normal), dot(bones[b + 2].xyz, normal));
    vec3 n = normalize(turned * mat3(toWorld));

    vec3 falling = mix(ground, sky, n.y * 0.5 + 0.5) + sun * max(dot(n, sunDirection), 0.0);
#ifdef LAMPS
    for (int i = 0; i < 2; i++)
    {
        vec3 way = lamps[i].xyz - world.xyz;
        float near = max(0.0, 1.0 - length(way) / lamps[i].w);
        falling += lampColors[i].rgb * near * near * (0.35 + 0.65 * max(dot(n, normalize(way)), 0.0));
    }
#endif
    falling = mix(vec3(1.6), falling, paint.a);

    // Bright edges away from the light set figures off from the ground.
    float grazing = 1.0 - clamp(dot(n, eyeDirection), 0.0, 1.0);
    vec3 added = rim.rgb * rim.a * grazing * grazing * sqrt(grazing) * clamp(0.5 + 0.6 * n.z, 0.0, 1.0) * paint.a + flash;

    // The screen's colour is albedo * light + extra: exact in this corner, near enough over the facet.
    vec3 own = mix(paint.rgb, glowing.rgb, glowing.a * (1.0 - paint.a));
    vec3 lit = own * own * tint * falling;
    albedo = own;
    light = shown(tint * falling);
    extra = shown(lit + added) - shown(lit);
    glow = 1.0 - paint.a;

#if defined(MOOD) || defined(GROUND)
    place = world.xyz;
#endif
#ifdef GROUND
    level = smoothstep(0.75, 0.95, n.y) * step(-0.4, world.y);
#endif
    gl_Position = world * toScreen;
}
