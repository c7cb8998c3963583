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
#endif
out vec3 worldPosition;
out vec3 worldNormal;
out vec2 textureUv;
out vec4 vertexColor;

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
    worldPosition = place.xyz;
    worldNormal = mat3(world) * facing;
    textureUv = uv;
    vertexColor = color;
#ifdef OUTLINE
    vec3 away = place.xyz - eye;
    place.xyz += normalize(worldNormal) * width * length(away);
    gl_Position = viewProjection * place;
    // A little behind the body, so that the line goes round the whole and not round each sleeve and hem.
    vec4 behind = viewProjection * vec4(place.xyz + normalize(away) * 0.07, 1.0);
    gl_Position.z = behind.z / behind.w * gl_Position.w;
#else
    gl_Position = viewProjection * place;
#endif
}
