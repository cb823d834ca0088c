uniform sampler2D _Mask;

vec4 shade()
{
    return texture(_MainTex, uv) * texture(_Mask, uv).a * color;
}
