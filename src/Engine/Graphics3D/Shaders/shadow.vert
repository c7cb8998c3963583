// A capsule's shadow, drawn as a rectangle in the plane that the sun looks at, laid flat on the ground.
layout(location = 0) in vec2 place;   // on the shadow texture, -1 to 1
layout(location = 1) in vec2 point;   // along and across the capsule
layout(location = 2) in vec4 capsule; // length, radius at its start and end, softness
layout(location = 3) in vec2 kind;    // weight in red and in green
out vec2 at;
out vec4 shape;
out vec2 weight;

void main() {
    at = point;
    shape = capsule;
    weight = kind;
    gl_Position = vec4(place, 0.0, 1.0);
}
