layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec2 uv;
layout(location = 3) in vec4 color;
#ifdef SKINNED
layout(location = 4) in vec4 boneNumbers;
layout(location = 5) in vec4 boneWeights;
uniform vec4 bones[3 * MAX_BONES];
#endif
uniform mat4 world;
uniform mat4 viewProjection;
#ifdef OUTLINE
uniform vec3 eye;
uniform float width; // at a distance of 1
#else
#include lighting.glsl
uniform vec4 _Color;
uniform vec4 _RimColor;
uniform float _RimFactor;
uniform float _Gloss;
out vec2 textureUv;
out vec3 paint; // times the texture
out vec3 shine; // on top
#ifdef POLISHED
uniform float _Metal;
out vec3 ownColor;
out vec3 worldNormal;
out vec3 wayToEye;
out float open;
#else
const float _Metal = 0.0;
#endif

// For each corner: figures are made of triangles so small that a pixel's own light would be the same.
void light(vec3 place, vec3 normal) {
    vec3 toEye = normalize(eye - place);
    // At sharp folds the smooth normal may look away from whoever sees the surface.
    normal = normalize(normal + toEye * max(0.25 - dot(normal, toEye), 0.0));
#ifdef PAINTED
    vec3 base = _Color.rgb * color.rgb;
    float openness = color.a;
#else
    vec3 base = _Color.rgb;
    float openness = mix(color.r * color.r, 1.0, 0.45);
#endif
    float rim = edge(normal, toEye);
    // Soft: a threshold would turn each dent of a simple mesh into a fleck. The outline gives the clear edge.
    float glow = clamp(_RimFactor, 0.0, 1.0) * 0.12 * rim;
    paint = lit(base, normal, toEye, openness, 0.0) * (1.0 - glow) * (1.0 - _Metal);
    shine = lit(vec3(0.0), normal, toEye, openness, _Gloss) * (1.0 - _Metal) + skyColor * rim * 0.35 * (normal.y * 0.5 + 0.5) * openness;
    shine = mix(shine, _RimColor.rgb, glow);
#ifdef POLISHED
    ownColor = base;
    worldNormal = normal;
    wayToEye = toEye;
    open = openness;
#endif
}
#endif

void main() {
    vec4 place = vec4(position, 1.0);
    vec3 facing = normal;
#ifdef SKINNED
    vec4 x = vec4(0.0), y = vec4(0.0), z = vec4(0.0);
    for (int i = 0; i < 4; i++) {
        int row = int(boneNumbers[i]) * 3;
        x += bones[row] * boneWeights[i];
        y += bones[row + 1] * boneWeights[i];
        z += bones[row + 2] * boneWeights[i];
    }
    facing = vec3(dot(x.xyz, facing), dot(y.xyz, facing), dot(z.xyz, facing));
    place = vec4(dot(x, place), dot(y, place), dot(z, place), 1.0);
#endif
    place = world * place;
    facing = normalize(mat3(world) * facing);
#ifdef OUTLINE
    vec3 away = place.xyz - eye;
    place.xyz += facing * width * length(away);
    gl_Position = viewProjection * place;
    // A little behind the body, so that the line goes round the whole and not round each sleeve and hem.
    vec4 behind = viewProjection * vec4(place.xyz + normalize(away) * 0.07, 1.0);
    gl_Position.z = behind.z / behind.w * gl_Position.w;
#else
    textureUv = uv;
    light(place.xyz, facing);
    gl_Position = viewProjection * place;
#endif
}
