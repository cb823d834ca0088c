uniform float _MTAlpha = 1.0;

vec4 shade()
{
    return vec4(texture(_MainTex, uv).rgb * color.rgb * _MTAlpha, 0.0);
}
