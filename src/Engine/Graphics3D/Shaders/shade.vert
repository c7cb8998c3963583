// A piece of the ground that shadows fall on.
layout(location = 0) in vec2 place; // on the shadow texture, -1 to 1
uniform mat4 viewProjection;
uniform vec3 area; // half of its width and depth, and how high above the ground
out vec2 shadowUv;

void main() {
    shadowUv = place * 0.5 + 0.5;
    gl_Position = viewProjection * vec4(place.x * area.x, area.z, place.y * area.y, 1.0);
}
