// A picture as it is, pixel by pixel. It begins at the top, the window at the bottom.
uniform sampler2D mainTexture; // premultiplied
out vec4 result;

void main() {
    result = texelFetch(mainTexture, ivec2(gl_FragCoord.x, textureSize(mainTexture, 0).y - 1 - int(gl_FragCoord.y)), 0);
}
