layout(location = 0) in vec2 vertexPosition;
layout(location = 1) in vec2 vertexUv;
layout(location = 2) in vec4 vertexColor;

uniform vec3 _ViewX;
uniform vec3 _ViewY;

out vec2 world;
out vec2 uv;
out vec4 color;

#if CLIPS > 0
uniform vec3 _ClipX[CLIPS];
uniform vec3 _ClipY[CLIPS];
out vec2 clip[CLIPS];
#endif

void main()
{
    vec3 place = vec3(vertexPosition, 1.0);
    world = vertexPosition;
    uv = vertexUv;
    color = vec4(vertexColor.rgb * vertexColor.a, vertexColor.a);
    gl_Position = vec4(dot(_ViewX, place), dot(_ViewY, place), 0.0, 1.0);
#if CLIPS > 0
    for (int i = 0; i < CLIPS; i++) clip[i] = vec2(dot(_ClipX[i], place), dot(_ClipY[i], place));
#endif
}
