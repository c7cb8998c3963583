in vec2 textureUv;
uniform sampler2D mainTexture;
uniform vec4 _Color;
out vec4 result;

void main() {
    result = vec4(texture(mainTexture, textureUv).rgb * _Color.rgb, 1.0);
}
