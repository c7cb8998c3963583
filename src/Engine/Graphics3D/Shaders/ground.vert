layout(location = 0) in vec3 position;
layout(location = 2) in vec2 uv;
uniform mat4 world;
uniform mat4 viewProjection;
out vec2 textureUv;

void main() {
    textureUv = uv;
    gl_Position = viewProjection * world * vec4(position, 1.0);
}
