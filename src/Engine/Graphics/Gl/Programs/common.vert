#version 330 core

layout(location = 0) in vec3 position;
layout(location = 1) in vec2 pictureUv;
layout(location = 2) in vec4 color;

uniform mat4 viewProjection;

out vec2 uv;
out vec4 tint;
out vec3 place;

void main()
{
    uv = pictureUv;
    place = position;
    tint = vec4(color.rgb * color.a, color.a);
    gl_Position = viewProjection * vec4(position, 1.0);
}
