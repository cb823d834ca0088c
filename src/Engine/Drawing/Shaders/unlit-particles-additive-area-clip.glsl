// Smallest x and y, largest x and y, in the world.
uniform vec4 _Area = vec4(-1e9, -1e9, 1e9, 1e9);
uniform vec4 _MTAlpha = vec4(1.0, 0.0, 0.0, 0.0);

vec4 shade()
{
    vec2 inside = step(_Area.xy, world) * step(world, _Area.zw);
    return vec4(texture(_MainTex, uv).rgb * color.rgb * _MTAlpha.x * inside.x * inside.y, 0.0);
}
