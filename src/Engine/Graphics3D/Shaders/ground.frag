in vec2 textureUv;
in vec2 shadowUv;
uniform sampler2D mainTexture;
uniform sampler2D shadowTexture; // red: out of the sun, green: close to something
uniform vec4 _Color;
uniform vec4 shadeColor;
out vec4 result;

void main() {
    vec3 base = texture(mainTexture, textureUv).rgb * _Color.rgb;
    vec2 shade = texture(shadowTexture, shadowUv).rg;
    result = vec4(base * mix(vec3(1.0), shadeColor.rgb, shade.r) * (1.0 - 0.45 * shade.g), 1.0);
}
