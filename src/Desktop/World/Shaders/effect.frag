#version 330

in vec4 tone;
in vec2 at;

// Filling, line width, arc from and to in degrees, clockwise from the top.
flat in vec4 shape;

out vec4 color;

void main()
{
    if (shape.x < 0.5)
    {
        color = tone;
        return;
    }

    float far = length(at);
    float cover;
    if (shape.x < 1.5) // glow
    {
        cover = max(0.0, 1.0 - far);
        cover *= cover;
    }
    else if (shape.x < 2.5) // ring
    {
        float edge = fwidth(far);
        cover = 1.0 - smoothstep(shape.y - edge, shape.y + edge, abs(far - 1.0 + shape.y + edge));
    }
    else if (shape.x < 3.5) // soft ring
    {
        cover = max(0.0, 1.0 - abs(far - 1.0 + shape.y) / shape.y);
        cover *= cover;
    }
    else if (shape.x < 4.5) // disc
    {
        float edge = fwidth(far);
        cover = 1.0 - smoothstep(1.0 - 2.0 * edge, 1.0, far);
    }
    else // beam
    {
        float across = max(0.0, 1.0 - abs(at.y));
        float along = 1.0 - at.x * at.x;
        cover = across * across * along;
    }

    if (shape.w - shape.z < 359.9)
    {
        float angle = degrees(atan(at.x, at.y));
        angle = mod(angle - shape.z, 360.0);
        cover *= 1.0 - step(shape.w - shape.z, angle);
    }
    color = tone * cover;
}
