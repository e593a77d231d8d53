#version 330
uniform sampler2D pages[8];
in vec2 at;
in vec2 point;
in vec4 tint;
flat in vec4 how;
flat in vec4 window;
out vec4 result;
vec4 look()
{
    // In software every page that stands here is looked up for every point, so calls with few pages name few.
    int slot = int(how.x + 0.5);
#if PAGES > 1
    if (slot == 1) return texture(pages[1], point);
#endif
#if PAGES > 2
    if (slot == 2) return texture(pages[2], point);
    if (slot == 3) return texture(pages[3], point);
#endif
#if PAGES > 4
    if (slot == 4) return texture(pages[4], point);
    if (slot == 5) return texture(pages[5], point);
    if (slot == 6) return texture(pages[6], point);
    if (slot == 7) return texture(pages[7], point);
#endif
    return texture(pages[0], point);
}
void main()
{
    if (at.x < window.x || at.y < window.y || at.x > window.z || at.y > window.w)
        discard;
    vec4 color = look() * tint;
    if (how.y > 0.5)
        color.rgb = vec3(dot(color.rgb, vec3(0.3, 0.59, 0.11)));
    if (how.z > 0.5)
        color *= clamp(min(at.y - window.y, window.w - at.y) / how.z, 0.0, 1.0);
    result = color;
}
