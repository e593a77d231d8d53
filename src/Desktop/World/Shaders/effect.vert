#version 330

layout(location = 0) in vec3 point;
layout(location = 1) in vec4 paint;
layout(location = 2) in vec2 corner;
layout(location = 3) in vec3 form;

uniform mat4 toScreen;
uniform float nearer;

out vec4 tone;
out vec2 at;
flat out vec3 band;

void main()
{
    tone = paint;
    at = corner;
    band = form;
    gl_Position = vec4(point, 1.0) * toScreen;
    gl_Position.z -= nearer;
}
