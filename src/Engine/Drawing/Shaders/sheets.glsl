// A sprite of one of several textures: the first lies at u from 0 to 1, the next from 2 to 3, and so on.
uniform sampler2D[8] _Sheets;

vec4 shade()
{
    int sheet = int(uv.x * 0.5 + 0.25);
    vec2 at = vec2(uv.x - 2.0 * float(sheet), uv.y);
    if (sheet == 0) return texture(_Sheets[0], at) * color;
    if (sheet == 1) return texture(_Sheets[1], at) * color;
    if (sheet == 2) return texture(_Sheets[2], at) * color;
    if (sheet == 3) return texture(_Sheets[3], at) * color;
    if (sheet == 4) return texture(_Sheets[4], at) * color;
    if (sheet == 5) return texture(_Sheets[5], at) * color;
    if (sheet == 6) return texture(_Sheets[6], at) * color;
    return texture(_Sheets[7], at) * color;
}
