// Between four pixels of the larger picture, the filter returns their mean.
uniform sampler2D mainTexture; // premultiplied
uniform vec3 pixel; // size of one
out vec4 result;

void main() {
    result = textureLod(mainTexture, gl_FragCoord.xy * pixel.xy, 0.0);
}
