#include lighting.glsl
in vec3 worldPosition;
in vec3 worldNormal;
in vec2 textureUv;
in vec4 vertexColor;
uniform sampler2D mainTexture;
uniform vec4 _Color;
uniform vec4 _RimColor;
uniform float _RimFactor;
uniform float _Gloss;
uniform float _Metal;
#ifdef REMAP
uniform vec4 _RemapR;
uniform vec4 _RemapG;
uniform vec4 _RemapB;
#endif
out vec4 result;

// What polished metal mirrors: a bright window above, a dark room at eye level, and the floor.
vec3 mirrored(vec3 base, vec3 normal, vec3 toEye, float openness) {
    vec3 way = reflect(-toEye, normal);
    float height = way.y + 0.12 * way.x;
    float room = smoothstep(-0.55, -0.2, height) - smoothstep(-0.05, 0.3, height);
    vec3 picture = base * (1.12 - 0.62 * room);
    return (picture + vec3(0.62, 0.58, 0.46) * smoothstep(0.62, 0.8, height)) * mix(openness, 1.0, 0.4);
}

void main() {
    vec3 normal = normalize(worldNormal);
    vec3 toEye = normalize(eye - worldPosition);
    // At sharp folds the smooth normal may look away from whoever sees the surface.
    normal = normalize(normal + toEye * max(0.25 - dot(normal, toEye), 0.0));
#ifdef PAINTED
    vec3 base = texture(mainTexture, textureUv).rgb * _Color.rgb * vertexColor.rgb;
    float openness = vertexColor.a;
#else
    vec3 base = texture(mainTexture, textureUv).rgb;
#ifdef REMAP
    base = base.r * _RemapR.rgb + base.g * _RemapG.rgb + base.b * _RemapB.rgb;
#endif
    base *= _Color.rgb;
    float openness = mix(vertexColor.r * vertexColor.r, 1.0, 0.45);
#endif
    vec3 shaded = lit(base, normal, toEye, openness, _Gloss);
    shaded = mix(shaded, mirrored(base, normal, toEye, openness), _Metal);
    float rim = edge(normal, toEye);
    shaded += skyColor * rim * 0.35 * (normal.y * 0.5 + 0.5) * openness;
    // Soft: a threshold would turn each dent of a simple mesh into a fleck. The outline gives the clear edge.
    shaded = mix(shaded, _RimColor.rgb, clamp(_RimFactor, 0.0, 1.0) * 0.12 * rim);
    result = vec4(shaded, 1.0);
}
