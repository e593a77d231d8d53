#version 330

in vec2 at;

uniform sampler2D picture;

#ifdef SMALLER
// A quarter of the way to the next point: each point is a blend of all that it covers.
uniform vec2 pace;
#endif

out vec4 color;

void main()
{
#ifdef SMALLER
    color = (texture(picture, at + pace) + texture(picture, at - pace) + texture(picture, at + vec2(pace.x, -pace.y))
        + texture(picture, at - vec2(pace.x, -pace.y))) * 0.25;
#else
    color = texture(picture, at);
#endif
}
