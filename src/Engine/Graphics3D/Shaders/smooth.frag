// Finds stair steps by their contrast and blurs them along the edge only.
uniform sampler2D mainTexture;
uniform vec3 pixel; // size of one
out vec4 result;

vec3 at(ivec2 offset) {
    return texelFetch(mainTexture, ivec2(gl_FragCoord.xy) + offset, 0).rgb;
}

float light(vec3 color) {
    return dot(color, vec3(0.30, 0.59, 0.11));
}

vec3 between(vec2 way) {
    vec2 place = gl_FragCoord.xy * pixel.xy;
    return 0.5 * (textureLod(mainTexture, place - way, 0.0).rgb + textureLod(mainTexture, place + way, 0.0).rgb);
}

void main() {
    vec3 here = at(ivec2(0));
    float middle = light(here);
    float north = light(at(ivec2(0, 1))), south = light(at(ivec2(0, -1)));
    float west = light(at(ivec2(-1, 0))), east = light(at(ivec2(1, 0)));
    float least = min(middle, min(min(north, south), min(west, east)));
    float most = max(middle, max(max(north, south), max(west, east)));
    vec2 along = vec2(south - north, east - west);
    vec2 way = clamp(along / (min(abs(along.x), abs(along.y)) + 0.04), -1.5, 1.5) * pixel.xy;
    vec3 blurred = between(way);
    float mixed = light(blurred);
    bool isEdge = most - least > max(0.10, most * 0.22) && mixed >= least && mixed <= most;
    result = vec4(isEdge ? mix(here, blurred, 0.7) : here, 1.0);
}
