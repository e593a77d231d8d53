#version 330

in vec2 pictureAt;
in vec2 maskAt;
in vec2 groundAt;

uniform sampler2D picture;
uniform sampler2D shadows;
uniform vec3 shade;

// Patches of shade that wander over the ground.
uniform sampler2D clouds;
uniform vec2 wind;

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
    vec2 soft = 0.7 / vec2(textureSize(shadows, 0));
    float shadow = (texture(shadows, maskAt + soft).r + texture(shadows, maskAt - soft).r) * 0.5 * seen.a;
    float cloud = smoothstep(0.35, 0.8, texture(clouds, groundAt * 0.045 + wind).r);
    vec3 light = mix(vec3(1.06), shade, max(shadow, cloud * 0.24));
    for (int i = 0; i < int(lampCount); i++)
    {
        float near = max(0.0, 1.0 - distance(groundAt, lamps[i].xz) / (lamps[i].w * 1.1));
        light += lampColors[i].rgb * near * near * (0.3 + 0.7 * seen.a) * 0.6;
    }
    color = vec4(seen.rgb * light, isCutOut);
}
