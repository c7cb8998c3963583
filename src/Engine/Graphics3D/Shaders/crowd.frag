in vec3 shaded;
out vec4 result;

void main() {
    result = vec4(shaded, 1.0);
}
