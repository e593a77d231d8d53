#version 330

layout(location = 0) in vec2 corner;

// The middle of the picture's part that this covers, and half its size: x, y, then width and height.
uniform vec4 part;

out vec2 at;

void main()
{
    at = part.xy + corner * part.zw;
    gl_Position = vec4(corner, 0.9999, 1.0);
}
