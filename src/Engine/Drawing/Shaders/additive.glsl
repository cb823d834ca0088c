uniform vec4 _MTAlpha = vec4(1.0, 0.0, 0.0, 0.0);

vec4 shade()
{
    return vec4(texture(_MainTex, uv).rgb * color.rgb * _MTAlpha.x, 0.0);
}
