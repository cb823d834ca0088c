// A painted figure that breathes, waves its hair and cloth, turns its head, and wears one face over another.
// Red tells where it hangs loose, green what follows the head.
uniform sampler2D _Sway;
uniform sampler2D _Face;
// The same face with shut eyes and an open mouth, of which each shows by itself.
uniform sampler2D _Life;
// Of the faces in the picture: left, top, width, height.
uniform vec4 _FacePlace = vec4(0.328125, 0.154296875, 0.34375, 0.2578125);
// The head's way to the right and down, its lean, and how far the chest is lifted.
uniform vec4 _Pose = vec4(0.0, 0.0, 0.0, 0.0);
// How much shows of the other face, of the shut eyes, and of the open mouth.
uniform vec4 _Mood = vec4(0.0, 0.0, 0.0, 0.0);
// Two angles that run with the time, and the strength.
uniform vec4 _Wind = vec4(0.0, 0.0, 0.0, 0.0);

const vec2 neck = vec2(0.5, 0.4);

vec2 moved()
{
    vec4 sway = texture(_Sway, uv);
    vec2 way = _Pose.xy * sway.g;
    vec2 arm = uv - neck;
    way += _Pose.z * sway.g * vec2(-arm.y * 1.333, arm.x * 0.75);
    float wave = _Wind.x - uv.y * 8.0 - uv.x * 6.0;
    way += _Wind.z * sway.r * vec2(sin(wave) + 0.4 * sin(_Wind.y + uv.y * 13.0), 0.7 * sin(wave + 1.1));
    float chest = smoothstep(1.0, 0.45, uv.y);
    way.y -= _Pose.w * chest;
    way.x += _Pose.w * 0.8 * arm.x * chest * smoothstep(0.3, 0.5, uv.y);
    return way;
}

vec4 over(vec4 below, vec4 above, float share)
{
    return below * (1.0 - above.a * share) + above * share;
}

vec4 shade()
{
    vec2 place = uv - moved();
    vec4 shaded = texture(_MainTex, place);
    vec2 face = (place - _FacePlace.xy) / _FacePlace.zw;
    if (face == clamp(face, 0.0, 1.0))
    {
        float eyes = smoothstep(0.31, 0.35, face.y) * smoothstep(0.64, 0.58, face.y);
        float mouth = smoothstep(1.0, 0.75, length((face - vec2(0.5, 0.715)) / vec2(0.24, 0.1)));
        vec4 life = texture(_Life, face);
        shaded = over(shaded, texture(_Face, face), _Mood.x);
        shaded = over(shaded, life, max(eyes * _Mood.y, mouth * _Mood.z));
    }
    return shaded * color;
}
