// One mesh of small cards fills the air around the player for ever. Speed stretches the motes into threads.
in vec3 vertexPosition;           // a place in a unit cube, the same for the four corners of a card
in vec2 vertexTexCoord;           // the corner, -1 to 1
uniform mat4 toPicture; uniform vec3 eye;
uniform vec3 travel;              // the way flown while the picture is taken, in metres
uniform vec2 dustFall;            // metres a second, and how much larger than dust: snow of ash
uniform float time;
out vec2 uv; out float strength;
void main() {
    const float room = 36.0;
    vec3 fallen = fract(vec3(0.35, -1.0, 0.2) * (time * dustFall.x / room));
    vec3 away = (fract(vertexPosition - eye / room + fallen) - 0.5) * room; float far = length(away);
    vec3 along = travel + normalize(cross(away, vec3(0.31, 0.9, 0.2))) * 0.02 * (1.0 + dustFall.y);
    vec3 side = normalize(cross(along, away)) * (0.006 + 0.0011 * far) * (1.0 + dustFall.y);
    uv = vertexTexCoord;
    strength = smoothstep(3.0, 7.0, far) * (1.0 - smoothstep(12.0, 18.0, far));      // nothing before the face, nothing popping in
    gl_Position = toPicture * vec4(away + along * uv.y + side * uv.x, 1.0);
}
