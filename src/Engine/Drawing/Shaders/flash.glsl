// Covers the texture with a colour by that colour's alpha.
uniform vec4 _FlashColor = vec4(1.0, 1.0, 1.0, 0.0);

vec4 shade()
{
    vec4 shaded = texture(_MainTex, uv) * color;
    return vec4(mix(shaded.rgb, _FlashColor.rgb * shaded.a, _FlashColor.a), shaded.a);
}
