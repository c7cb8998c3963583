in vec2 textureUv;
in vec3 paint;
in vec3 shine;
uniform sampler2D mainTexture;
#ifdef REMAP
uniform vec4 _RemapR;
uniform vec4 _RemapG;
uniform vec4 _RemapB;
#endif
out vec4 result;

#ifdef POLISHED
in vec3 ownColor;
in vec3 worldNormal;
in vec3 wayToEye;
in float open;
uniform float _Metal;

// What polished metal mirrors: a bright window above, a dark room at eye level, and the floor.
vec3 mirrored(vec3 base, vec3 normal, vec3 toEye, float openness) {
    vec3 way = reflect(-toEye, normal);
    float height = way.y + 0.12 * way.x;
    float room = smoothstep(-0.55, -0.2, height) - smoothstep(-0.05, 0.3, height);
    vec3 picture = base * (1.12 - 0.62 * room);
    return (picture + vec3(0.62, 0.58, 0.46) * smoothstep(0.62, 0.8, height)) * mix(openness, 1.0, 0.4);
}
#endif

void main() {
    vec3 base = texture(mainTexture, textureUv).rgb;
#ifdef REMAP
    base = base.r * _RemapR.rgb + base.g * _RemapG.rgb + base.b * _RemapB.rgb;
#endif
    vec3 shaded = base * paint + shine;
#ifdef POLISHED
    shaded += _Metal * mirrored(base * ownColor, normalize(worldNormal), normalize(wayToEye), open);
#endif
    result = vec4(shaded, 1.0);
}
