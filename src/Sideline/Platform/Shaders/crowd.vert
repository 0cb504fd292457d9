#version 330
// People at rest: each corner knows the way to where it is when its owner cheers, and he has a beat of his own.
in vec3 vertexPosition;
in vec2 vertexTexCoord;
in vec2 vertexTexCoord2;
in vec4 vertexColor;
uniform mat4 mvp;
uniform float time;
uniform float excitement;
out vec2 uv;
out vec4 color;

void main()
{
    vec3 way = vec3(vertexTexCoord, vertexTexCoord2.x);
    float own = vertexTexCoord2.y;
    float fidget = 0.05 + 0.05 * sin(time * (0.8 + own) + 40.0 * own);
    float cheer = 0.85 + 0.15 * sin(time * (7.0 + 3.0 * own) + 40.0 * own);
    float rises = smoothstep(0.7 * own, 0.7 * own + 0.3, excitement);
    uv = vec2(0.0);
    color = vertexColor;
    gl_Position = mvp * vec4(vertexPosition + way * mix(fidget, cheer, rises), 1.0);
}
