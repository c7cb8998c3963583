// Finds stair steps by their contrast and blurs them along the edge only.
uniform sampler2D mainTexture;
out vec4 result;

vec3 at(ivec2 offset) {
    return texelFetch(mainTexture, ivec2(gl_FragCoord.xy) + offset, 0).rgb;
}

float light(vec3 color) {
    return 0.35 * color.r + 0.65 * color.g;
}

void main() {
    vec3 here = at(ivec2(0));
    vec3 up = at(ivec2(0, 1)), down = at(ivec2(0, -1)), left = at(ivec2(-1, 0)), right = at(ivec2(1, 0));
    float middle = light(here);
    vec4 around = vec4(light(up), light(down), light(left), light(right));
    float least = min(min(around.x, around.y), min(around.z, around.w));
    float most = max(max(around.x, around.y), max(around.z, around.w));
    // An edge runs across the way in which the light changes.
    vec2 change = abs(around.yw - around.xz) + 0.02;
    vec3 blurred = ((left + right) * change.x + (up + down) * change.y) * (0.5 / (change.x + change.y));
    bool isEdge = max(most, middle) - min(least, middle) > max(0.10, most * 0.22);
    result = vec4(isEdge ? mix(here, blurred, 0.6) : here, 1.0);
}
