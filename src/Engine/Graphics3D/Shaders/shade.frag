// Multiplied with the ground that is there already.
in vec2 shadowUv;
uniform sampler2D shadowTexture; // red: out of the sun, green: close to something
uniform vec4 shadeColor;
out vec4 result;

void main() {
    vec2 shade = texture(shadowTexture, shadowUv).rg;
    result = vec4(mix(vec3(1.0), shadeColor.rgb, shade.r) * (1.0 - 0.45 * shade.g), 1.0);
}
