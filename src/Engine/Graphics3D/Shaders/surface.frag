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
#ifdef REMAP
uniform vec4 _RemapR;
uniform vec4 _RemapG;
uniform vec4 _RemapB;
#endif
out vec4 result;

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
    float rim = edge(normal, toEye);
    shaded += skyColor * rim * 0.35 * (normal.y * 0.5 + 0.5) * openness;
    // Soft: a threshold would turn each dent of a simple mesh into a fleck. The outline gives the clear edge.
    shaded = mix(shaded, _RimColor.rgb, clamp(_RimFactor, 0.0, 1.0) * 0.12 * rim);
    result = vec4(shaded, 1.0);
}
