#version 330

layout(location = 0) in vec3 point;
layout(location = 1) in vec3 normal;
layout(location = 3) in float bone;

// Three columns for each bone.
uniform vec4 bones[96];
uniform mat4 toWorld;
uniform mat4 toScreen;

// Blows the shape up along its normals: the back of that is a line around it.
uniform float swell;

void main()
{
    vec4 p = vec4(point + normal * swell, 1.0);
    int b = int(bone + 0.5) * 3;
    gl_Position = vec4(dot(bones[b], p), dot(bones[b + 1], p), dot(bones[b + 2], p), 1.0) * toWorld * toScreen;
}
