#version 330

in vec2 at;

uniform sampler2D picture;
uniform sampler2D glow;

// Of the picture, in pixels.
uniform vec2 size;

out vec4 color;

#ifdef EDGES

float brightness(vec3 c)
{
    return dot(c, vec3(0.299, 0.587, 0.114));
}

float look(ivec2 point)
{
    return brightness(texelFetch(picture, clamp(point, ivec2(0), ivec2(size) - 1), 0).rgb);
}

// Finds the direction of an edge through this point and blurs along it: smooth lines without drawing anything twice.
vec3 seen()
{
    ivec2 here = ivec2(at * size);
    float m = look(here);
    float n = look(here + ivec2(0, 1));
    float s = look(here + ivec2(0, -1));
    float w = look(here + ivec2(-1, 0));
    float e = look(here + ivec2(1, 0));
    float low = min(m, min(min(n, s), min(w, e)));
    float high = max(m, max(max(n, s), max(w, e)));

    // Most points end here, and only so does drawing in software skip the rest.
    if (high - low < max(0.05, high * 0.125))
        discard;

    float nw = look(here + ivec2(-1, 1));
    float ne = look(here + ivec2(1, 1));
    float sw = look(here + ivec2(-1, -1));
    float se = look(here + ivec2(1, -1));
    low = min(low, min(min(nw, ne), min(sw, se)));
    high = max(high, max(max(nw, ne), max(sw, se)));

    vec2 along = vec2((nw + 2.0 * n + ne) - (sw + 2.0 * s + se), (nw + 2.0 * w + sw) - (ne + 2.0 * e + se)) * 0.5;
    float reduce = max((nw + ne + sw + se) * 0.03, 0.008);
    along = clamp(along / (min(abs(along.x), abs(along.y)) + reduce), -7.0, 7.0) / size;

    vec3 near = 0.5 * (texture(picture, at - along * 0.1667).rgb + texture(picture, at + along * 0.1667).rgb);
    vec3 wide = near * 0.5 + 0.25 * (texture(picture, at - along * 0.5).rgb + texture(picture, at + along * 0.5).rgb);
    float l = brightness(wide);
    return l < low || l > high ? near : wide;
}

#elif defined(EXACT)

// A point for each pixel: there is nothing to blend.
vec3 seen()
{
    return texelFetch(picture, ivec2(at * size), 0).rgb;
}

#else

vec3 seen()
{
    return texture(picture, at).rgb;
}

#endif

void main()
{
    vec3 c = seen();
    c += texture(glow, at).rgb * (1.0 - c * 0.6);

    // A little more contrast, and corners that lead the eye to the middle.
    c = mix(c, c * c * (3.0 - 2.0 * c), 0.18);
    vec2 aside = at * 2.0 - 1.0;
    float corner = dot(aside * aside, aside * aside);
    color = vec4(c * (1.0 - 0.16 * corner), 1.0);
}
