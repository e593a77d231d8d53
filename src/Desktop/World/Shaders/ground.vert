#version 330

// Of a grid over the whole screen: lights on the ground are soft, so working them out at its crossings is enough.
layout(location = 0) in vec2 corner;

// From the screen's corners (-1 to 1) onto the ground.
uniform vec4 toGround;

// How much darker the ground is in the shadow.
uniform vec3 shade;

// Of the squad's side and of the enemies', who come out of the cold.
uniform vec3 leftTint;
uniform vec3 rightTint;

// How far the clouds have wandered.
uniform vec2 wind;

uniform vec4 lamps[8];
uniform vec4 lampColors[8];
uniform float lampCount;

out vec2 at;
out vec3 daylight;
out vec3 lamplight;

// Whole patches of shade, each wave bent by the one before.
float cloud(vec2 p)
{
    float sum = 0.5;
    float bend = 0.0;
    for (float wave = 1.0; wave < 5.0; wave++)
    {
        bend = sin(wave * p.x + 2.0 * bend + wave) * cos(wave * p.y - bend + wave * wave);
        sum += 0.45 * bend / wave;
    }
    return smoothstep(0.35, 0.8, sum);
}

void main()
{
    vec2 place = corner * toGround.xy + toGround.zw;
    daylight = mix(vec3(1.06), shade, cloud(place * 0.28 + wind) * 0.24)
        * mix(leftTint, rightTint, smoothstep(-8.0, 7.5, place.x + place.y * 0.4));
    lamplight = vec3(0.0);
    for (int i = 0; i < int(lampCount); i++)
    {
        float near = max(0.0, 1.0 - distance(place, lamps[i].xz) / (lamps[i].w * 1.1));
        lamplight += lampColors[i].rgb * near * near * 0.6;
    }
    at = corner * 0.5 + 0.5;
    gl_Position = vec4(corner, 0.9999, 1.0);
}
