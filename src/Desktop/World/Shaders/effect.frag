#version 330

in vec4 tone;
in vec2 at;

// A band around the middle: its distance from there, half its width, and whether it has a hard edge. Everything is such a
// band, plain surfaces too: one short way for all, since in software each point would pay for every branch.
flat in vec3 band;

out vec4 color;

void main()
{
    float far = length(at);
    float inside = max(0.0, 1.0 - abs(far - band.x) / band.y);
    float hard = min(1.0, inside * band.y / max(fwidth(far), 1e-5));
    color = tone * mix(inside * inside, hard, band.z);
}
