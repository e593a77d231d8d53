#version 330

in vec2 at;

uniform sampler2D depth;

// Of one pixel, as a share of the picture.
uniform vec2 pixel;

// How wide the line is, in pixels.
uniform float width;

// From the depth texture to world units.
uniform float far;

uniform vec3 ink;

out vec4 color;

// A point is inked where something nearer stands beside it: around every figure, and where its limbs overlap.
const float NEARER = 0.13;

float look(float x, float y)
{
    return texture(depth, at + vec2(x, y) * pixel).r;
}

void main()
{
    float here = texture(depth, at).r;
    float w = width;
    float d = width * 0.7071;
    float threshold = here - NEARER / far;

    // Each neighbour that stands in front covers its share: the line's outer edge comes out smooth.
    float cover = step(look(w, 0.0), threshold) + step(look(-w, 0.0), threshold)
        + step(look(0.0, w), threshold) + step(look(0.0, -w), threshold)
        + step(look(d, d), threshold) + step(look(-d, d), threshold)
        + step(look(d, -d), threshold) + step(look(-d, -d), threshold);
    if (cover == 0.0)
        discard;
    color = vec4(ink, min(1.0, cover * 0.34));
}
