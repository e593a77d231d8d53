#version 330

layout(location = 0) in vec2 corner;

// From the screen's corners (-1 to 1) into the stored picture, and onto the ground.
uniform vec4 toPicture;
uniform vec4 toGround;

out vec2 pictureAt;
out vec2 maskAt;
out vec2 groundAt;

void main()
{
    pictureAt = corner * toPicture.xy + toPicture.zw;
    groundAt = corner * toGround.xy + toGround.zw;
    maskAt = corner * 0.5 + 0.5;
    gl_Position = vec4(corner, 0.9999, 1.0);
}
