#version 330

in vec3 place;
in vec3 albedo;
in float lit;

// To the light and to the eye.
uniform vec3 sunDirection;
uniform vec3 eyeDirection;

uniform vec3 sun;
uniform vec3 sky;
uniform vec3 ground;
uniform vec4 rim;

// Things far behind fade into this; alpha is how much at most.
uniform vec4 haze;

// Short lights of shots and blasts: place and radius, then colour.
uniform vec4 lamps[8];
uniform vec4 lampColors[8];
uniform float lampCount;

uniform vec4 tint;
uniform vec3 flash;

// Greyscale, dissolve.
uniform vec2 mood;

// With alpha: draws the bare shape in this colour.
uniform vec4 flat_color;

out vec4 color;

float noise(vec3 p)
{
    p = floor(p * 22.0);
    return fract(sin(dot(p, vec3(12.9898, 78.233, 37.719))) * 43758.5453);
}

void main()
{
    float burning = 0.0;
    if (mood.y > 0.0)
    {
        float left = noise(place) - mood.y * 1.1;
        if (left < 0.0)
            discard;
        burning = 1.0 - smoothstep(0.0, 0.12, left);
    }
    if (flat_color.a > 0.0)
    {
        color = flat_color;
        return;
    }

    vec3 a = albedo * tint.rgb;
    // z points away from the eye, so the product has to be turned round.
    vec3 n = normalize(cross(dFdy(place), dFdx(place)));
    vec3 l = a * (mix(ground, sky, n.y * 0.5 + 0.5) + sun * max(dot(n, sunDirection), 0.0));
    for (int i = 0; i < int(lampCount); i++)
    {
        vec3 way = lamps[i].xyz - place;
        float near = max(0.0, 1.0 - length(way) / lamps[i].w);
        l += a * lampColors[i].rgb * near * near * (0.35 + 0.65 * max(dot(n, normalize(way)), 0.0));
    }
    l += rim.rgb * rim.a * pow(1.0 - clamp(dot(n, eyeDirection), 0.0, 1.0), 2.5) * clamp(0.5 + 0.6 * n.z, 0.0, 1.0);
    l = mix(a * 1.6, l, lit);
    l = mix(l, haze.rgb, haze.a * clamp((place.z - 4.4) / 5.1, 0.0, 1.0));
    l = mix(l, vec3(dot(l, vec3(0.21, 0.72, 0.07))), mood.x);
    l = mix(l, vec3(1.0, 0.32, 0.06) * 2.0, burning);
    color = vec4(pow(l + flash, vec3(1.0 / 2.2)), tint.a);
}
