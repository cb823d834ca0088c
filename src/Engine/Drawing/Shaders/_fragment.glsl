// Colours are premultiplied by their alpha everywhere: a colour with alpha 0 adds light.
// A shader's own properties are textures (sampler2D) and vec4, a single number too; materials start with the values given here.
in vec2 world;
in vec2 uv;
in vec4 color;
out vec4 result;

uniform sampler2D _MainTex;

#if CLIPS > 0
in vec2 clip[CLIPS];
uniform vec2 _ClipEdge[CLIPS];
#endif
#ifdef CLIP_PICTURE
uniform sampler2D _ClipPicture;
#endif

vec4 shade();

void main()
{
    vec4 shaded = shade();
#if CLIPS > 0
    for (int i = 0; i < CLIPS; i++)
    {
        vec2 inside = clamp((1.0 - abs(clip[i])) * _ClipEdge[i], 0.0, 1.0);
        shaded *= inside.x * inside.y;
    }
#endif
#ifdef CLIP_PICTURE
    shaded *= texture(_ClipPicture, vec2(0.5 + clip[0].x * 0.5, 0.5 - clip[0].y * 0.5)).a;
#endif
    result = shaded;
}

