#version 330
layout(location = 0) in vec2 position;
layout(location = 1) in vec2 texturePoint;
layout(location = 2) in vec4 color;
layout(location = 3) in vec4 options;
layout(location = 4) in vec4 clip;
uniform vec2 picture;
out vec2 at;
out vec2 point;
out vec4 tint;
flat out vec4 how;
flat out vec4 window;
void main()
{
    at = position;
    point = texturePoint;
    tint = vec4(color.rgb * color.a, color.a);
    how = options;
    window = clip;
    gl_Position = vec4(position / picture * 2.0 - 1.0, 0.0, 1.0);
}
