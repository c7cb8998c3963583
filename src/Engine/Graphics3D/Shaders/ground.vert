layout(location = 0) in vec3 position;
layout(location = 2) in vec2 uv;
uniform mat4 world;
uniform mat4 viewProjection;
uniform vec4 shadowArea; // centre x and z, one over width and depth
out vec2 textureUv;
out vec2 shadowUv;

void main() {
    vec4 place = world * vec4(position, 1.0);
    textureUv = uv;
    shadowUv = (place.xz - shadowArea.xy) * shadowArea.zw + 0.5;
    gl_Position = viewProjection * place;
}
