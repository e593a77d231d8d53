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
    int w = int(width + 0.5);
    int d = max(1, int(width * 0.7071 + 0.5));

    float nw = texture(depth, at + vec2(-d, d) / size).r;
    float ne = texture(depth, at + vec2(d, d) / size).r;
    float sw = texture(depth, at + vec2(-d, -d) / size).r;
    float se = texture(depth, at + vec2(d, -d) / size).r;

    // Bare ground all around: most points end here, and only so does drawing in software skip the rest.
    if (min(min(nw, ne), min(sw, se)) > 0.9999)
        discard;

    float n = texture(depth, at + vec2(0, w) / size).r;
    float s = texture(depth, at + vec2(0, -w) / size).r;
    float e = texture(depth, at + vec2(w, 0) / size).r;
    float v = texture(depth, at + vec2(-w, 0) / size).r;
    float threshold = texture(depth, at).r - NEARER / far;

    // Each neighbour that stands in front covers its share: the line's outer edge comes out smooth.
    float cover = step(nw, threshold) + step(ne, threshold) + step(sw, threshold) + step(se, threshold)
        + step(n, threshold) + step(s, threshold) + step(e, threshold) + step(v, threshold);
    color = vec4(ink, min(1.0, cover * 0.34));
}
