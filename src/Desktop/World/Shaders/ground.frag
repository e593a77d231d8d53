#version 330

in vec2 pictureAt;
in vec2 maskAt;
in vec2 groundAt;

uniform sampler2D picture;
uniform sampler2D shadows;
uniform vec3 shade;

uniform vec4 lamps[8];
uniform vec4 lampColors[8];
uniform float lampCount;

// 1 when alpha is to tell where anything was drawn, and not how much it glows.
uniform float isCutOut;

out vec4 color;

void main()
{
    // Alpha tells where the ground is level enough for shadows and lights to lie on it.
    vec4 seen = texture(picture, pictureAt);
    vec3 light = mix(vec3(1.0), shade, texture(shadows, maskAt).r * seen.a);
    for (int i = 0; i < int(lampCount); i++)
    {
        float near = max(0.0, 1.0 - distance(groundAt, lamps[i].xz) / (lamps[i].w * 1.25));
        light += lampColors[i].rgb * near * near * (0.25 + 0.75 * seen.a) * 0.8;
    }
    color = vec4(seen.rgb * light, isCutOut);
}
