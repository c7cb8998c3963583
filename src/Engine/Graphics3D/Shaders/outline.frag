uniform vec4 _RimColor;
out vec4 result;

void main() {
    result = vec4(_RimColor.rgb, 1.0);
}
