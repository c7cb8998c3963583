// Reaches a little into the neighbours, which gives an edge finer steps than the mean of the four larger pixels here.
uniform sampler2D mainTexture; // premultiplied
uniform vec3 pixel; // size of one
out vec4 result;

vec4 at(float x, float y) {
    return textureLod(mainTexture, (gl_FragCoord.xy + vec2(x, y) * 0.375) * pixel.xy, 0.0);
}

void main() {
    result = (at(-1.0, -1.0) + at(1.0, -1.0) + at(-1.0, 1.0) + at(1.0, 1.0)) * 0.25;
}
