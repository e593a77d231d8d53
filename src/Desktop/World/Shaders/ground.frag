#version 330

in vec2 at;
in vec3 daylight;
in vec3 lamplight;

uniform sampler2D picture;
uniform sampler2D shadows;
uniform vec3 shade;

// 1 when alpha is to tell where anything was drawn, and not how much it glows.
uniform float isCutOut;

out vec4 color;

void main()
{
    // The picture has a point for each of ours. Alpha tells where the ground is level enough for shadows and lights to lie on it.
    vec4 seen = texelFetch(picture, ivec2(at * vec2(textureSize(picture, 0))), 0);
    vec3 falling = mix(daylight, shade, texture(shadows, at).r) + lamplight;
    color = vec4(seen.rgb * mix(vec3(1.0), falling, 0.3 + 0.7 * seen.a), isCutOut);
}
