// Spectators: one mesh with four shapes, drawn once for all. Lit here, because each covers few pixels.
#include lighting.glsl
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 3) in vec4 color; // red, green and blue: clothes; yellow: scarf; magenta: cap; cyan: held scarf; black: skin; white: hair; alpha: openness
layout(location = 4) in vec3 shape0;
layout(location = 5) in vec3 shape1;
layout(location = 6) in vec3 shape2;
layout(location = 7) in vec3 shape3;
layout(location = 8) in vec4 worldX;
layout(location = 9) in vec4 worldY;
layout(location = 10) in vec4 worldZ;
layout(location = 11) in vec4 weights;
layout(location = 12) in vec4 remapR; // alpha: skin tone
layout(location = 13) in vec4 remapG; // alpha: hair tone
layout(location = 14) in vec4 remapB; // alpha: 1 with a scarf, 2 with one in his hands
layout(location = 15) in vec4 fanColor; // alpha: 1 with a cap
uniform mat4 viewProjection;
uniform float calm;
out vec3 shaded;

void main() {
    float hair = min(color.r, min(color.g, color.b));
    float scarf = min(color.r, color.g) - hair;
    float cap = min(color.r, color.b) - hair;
    float held = min(color.g, color.b) - hair;
    vec4 place = vec4(position + shape0 * weights.x + shape1 * weights.y + shape2 * weights.z + shape3 * weights.w, 1.0);
    // What he doesn't wear shrinks to a point.
    place.xyz *= 1.0 - scarf * abs(1.0 - remapB.a) - held * min(2.0 - remapB.a, 1.0) - cap * (1.0 - fanColor.a);
    place = vec4(dot(worldX, place), dot(worldY, place), dot(worldZ, place), 1.0);
    vec3 facing = normalize(vec3(dot(worldX.xyz, normal), dot(worldY.xyz, normal), dot(worldZ.xyz, normal)));
    vec3 clothes = color.rgb - hair - vec3(scarf + cap, scarf + held, cap + held);
    float skin = max(1.0 - hair - scarf - cap - held - clothes.r - clothes.g - clothes.b, 0.0);
    vec3 skinColor = mix(vec3(1.0, 0.80, 0.64), vec3(0.44, 0.27, 0.18), remapR.a);
    vec3 hairColor = mix(vec3(0.14, 0.10, 0.10), vec3(0.74, 0.46, 0.20), remapG.a * remapG.a * (1.0 - remapR.a));
    vec3 worn = remapR.rgb * clothes.r + remapG.rgb * clothes.g + remapB.rgb * clothes.b;
    // Calm and dim, so that what they look at stands out; what shows whom they support keeps its colour.
    worn = mix(worn, vec3(dot(worn, vec3(0.3, 0.5, 0.2))), calm);
    vec3 base = worn + skinColor * skin + hairColor * hair + fanColor.rgb * (scarf + cap + held);
    shaded = lit(base, facing, vec3(0.0, 1.0, 0.0), color.a, 0.0) * (1.0 - 0.2 * clamp(worldY.w / 1.8, 0.0, 1.0));
    gl_Position = viewProjection * place;
}
