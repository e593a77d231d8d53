#version 330

in vec2 at;

uniform sampler2D depth;

// Of the picture, in pixels.
uniform vec2 size;

// How wide the line is, in pixels.
uniform float width;

// From the depth texture to world units.
uniform float far;

uniform vec3 ink;

out vec4 color;

// A point is inked where something nearer stands beside it: around every figure, and where its limbs overlap.
const float NEARER = 0.13;

void main()
{
    ivec2 here = ivec2(at * size);
    ivec2 last = ivec2(size) - 1;
    int w = int(width + 0.5);
    int d = max(1, int(width * 0.7071 + 0.5));

    float nw = texelFetch(depth, clamp(here + ivec2(-d, d), ivec2(0), last), 0).r;
    float ne = texelFetch(depth, clamp(here + ivec2(d, d), ivec2(0), last), 0).r;
    float sw = texelFetch(depth, clamp(here + ivec2(-d, -d), ivec2(0), last), 0).r;
    float se = texelFetch(depth, clamp(here + ivec2(d, -d), ivec2(0), last), 0).r;

    // Bare ground all around: most points end here, and only so does drawing in software skip the rest.
    if (min(min(nw, ne), min(sw, se)) > 0.9999)
        discard;

    float n = texelFetch(depth, clamp(here + ivec2(0, w), ivec2(0), last), 0).r;
    float s = texelFetch(depth, clamp(here + ivec2(0, -w), ivec2(0), last), 0).r;
    float e = texelFetch(depth, clamp(here + ivec2(w, 0), ivec2(0), last), 0).r;
    float v = texelFetch(depth, clamp(here + ivec2(-w, 0), ivec2(0), last), 0).r;
    float threshold = texelFetch(depth, here, 0).r - NEARER / far;

    // Each neighbour that stands in front covers its share: the line's outer edge comes out smooth.
    float cover = step(nw, threshold) + step(ne, threshold) + step(sw, threshold) + step(se, threshold)
        + step(n, threshold) + step(s, threshold) + step(e, threshold) + step(v, threshold);
    color = vec4(ink, min(1.0, cover * 0.34));
}
