// A box around the eye, behind everything. Each of its sides shows its own part of one flat texture: far cheaper to look up than a cube.
in vec3 vertexPosition; in vec2 vertexTexCoord; uniform mat4 toPicture; uniform vec3 lookAhead; uniform vec3 lookRight; uniform vec3 lookUp; uniform vec3 skyDirection;
out vec2 at;
out vec3 beside; flat out vec2 disc;      // beside.xy / beside.z - disc: from the eclipse's middle, measured in the picture, so that the disc stays round up to its edges
void main() {
    vec3 right = normalize(lookRight), up = normalize(lookUp);
    float ahead = dot(skyDirection, lookAhead), size = sqrt(max(ahead, 0.0));
    at = vertexTexCoord;
    beside = vec3(vec2(dot(vertexPosition, right), dot(vertexPosition, up)) * ahead * size, dot(vertexPosition, lookAhead));
    // Whoever looks across its light has the eclipse far outside the picture. Measured from there, all of the sky would lie within it.
    disc = ahead > 0.05 ? vec2(dot(skyDirection, right), dot(skyDirection, up)) * size : vec2(9.0);
    gl_Position = toPicture * vec4(vertexPosition, 1.0); gl_Position.z = 0.999999 * gl_Position.w;
}
