#version 330
uniform sampler2D page;
in vec2 at;
in vec2 point;
in vec4 tint;
flat in vec4 how;
flat in vec4 window;
out vec4 result;
void main()
{
    if (at.x < window.x || at.y < window.y || at.x > window.z || at.y > window.w)
        discard;
    vec4 color = texture(page, point) * tint;
    if (how.x > 0.5)
        color.rgb = vec3(dot(color.rgb, vec3(0.3, 0.59, 0.11)));
    if (how.y > 0.5)
        color *= clamp(min(at.y - window.y, window.w - at.y) / how.y, 0.0, 1.0);
    result = color;
}
