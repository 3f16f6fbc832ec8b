#version 330 core

// What every program may use. Colours have their alpha multiplied in.
in vec2 uv;
in vec4 tint;
uniform sampler2D picture;
uniform float time;

out vec4 result;

vec4 look();

void main()
{
    result = look();
#ifdef SOLID
    if (result.a < 0.5)
        discard;
#endif
}

