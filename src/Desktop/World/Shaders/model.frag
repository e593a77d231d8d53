#version 330

in vec3 albedo;
flat in vec3 light;
flat in vec3 extra;
flat in float glow;

// Below 1 what lies behind shines through.
uniform float opacity;

// 1 when alpha is to tell where anything was drawn, and not how much it glows.
uniform float isCutOut;

out vec4 color;

#if defined(MOOD) || defined(GROUND)
in vec3 place;
#endif

#ifdef GROUND
flat in float level;

// Things far behind fade into this; alpha is how much at most.
uniform vec4 haze;
#endif

#ifdef MOOD
// Greyscale, dissolve.
uniform vec2 mood;

float noise(vec3 p)
{
    p = floor(p * 22.0);
    return fract(sin(dot(p, vec3(12.9898, 78.233, 37.719))) * 43758.5453);
}
#endif

void main()
{
    vec3 seen = albedo * light + extra;

#ifdef GROUND
    // Alpha tells where shadows and lights can lie.
    seen = mix(seen, haze.rgb, haze.a * clamp((place.z - 4.4) / 5.1, 0.0, 1.0));
    color = vec4(seen, level);
#else
#ifdef MOOD
    float left = noise(place) - mood.y * 1.1;
    if (left < 0.0)
        discard;
    seen = mix(seen, vec3(dot(seen, vec3(0.21, 0.72, 0.07))), mood.x);
    seen = mix(seen, vec3(1.4, 0.8, 0.35), (1.0 - smoothstep(0.0, 0.12, left)) * step(0.001, mood.y));
#endif
    color = vec4(seen, opacity < 1.0 ? opacity : max(glow, isCutOut));
#endif
}
