#version 330

in vec2 at;

uniform sampler2D picture;

// Between the points that are looked at, as a share of the picture.
uniform vec2 pace;

out vec4 color;

vec3 shine(vec2 point)
{
    vec4 seen = texture(picture, point);
    float bright = max(seen.r, max(seen.g, seen.b));
    return seen.rgb * seen.a * smoothstep(0.45, 0.85, bright);
}

// Takes from a finished picture only what glows by itself, or else blurs along the pace.
void main()
{
#ifdef GATHER
    vec3 sum = (shine(at + pace) + shine(at - pace) + shine(at + vec2(pace.x, -pace.y)) + shine(at - vec2(pace.x, -pace.y))) * 0.25;
#else
    vec3 sum = texture(picture, at).rgb * 0.227
        + (texture(picture, at + pace * 1.385).rgb + texture(picture, at - pace * 1.385).rgb) * 0.316
        + (texture(picture, at + pace * 3.231).rgb + texture(picture, at - pace * 3.231).rgb) * 0.0703;
#endif
    color = vec4(sum, 1.0);
}
