vec4 shade()
{
    vec4 shaded = texture(_MainTex, uv) * color;
    return vec4(vec3(dot(shaded.rgb, vec3(0.299, 0.587, 0.114))), shaded.a);
}
