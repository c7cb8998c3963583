in vec2 textureUv;
in vec4 tint;
uniform sampler2D mainTexture; // premultiplied, like everything that is painted
out vec4 result;

void main() {
    result = texture(mainTexture, textureUv) * tint;
}
