// One warm sun, a blue sky above and green light from the grass below.
uniform vec3 eye;
uniform vec3 sunDirection;
uniform vec3 sunColor;
uniform vec3 skyColor;
uniform vec3 groundColor;

vec3 lit(vec3 base, vec3 normal, vec3 toEye, float openness, float gloss) {
    float facing = dot(normal, sunDirection);
    float sun = smoothstep(-0.45, 0.85, facing);
    vec3 light = mix(groundColor, skyColor, normal.y * 0.5 + 0.5) * openness
               + sunColor * sun * mix(1.0, openness, 0.5);
    // Light that bleeds through skin and cloth keeps the edge of the shade warm.
    vec3 bleed = vec3(0.105, 0.035, 0.018) * (1.0 - abs(facing)) * openness;
    // To the power of 32, without a logarithm for each pixel.
    float shine = max(dot(normal, normalize(sunDirection + toEye)), 0.0);
    shine *= shine;
    shine *= shine;
    shine *= shine;
    shine *= shine;
    shine *= shine;
    return base * (light + bleed) + gloss * shine * openness;
}

float edge(vec3 normal, vec3 toEye) {
    float turned = 1.0 - max(dot(normal, toEye), 0.0);
    return turned * turned * turned;
}
