in vec2 at;
in vec4 shape;
in vec2 weight;
out vec4 result;

void main() {
    float along = clamp(at.x, 0.0, shape.x);
    float radius = mix(shape.y, shape.z, shape.x > 0.0 ? along / shape.x : 0.0);
    float outside = length(vec2(at.x - along, at.y)) - radius;
    float dark = smoothstep(shape.w, -shape.w, outside);
    result = vec4(weight * dark, 0.0, 1.0);
}
