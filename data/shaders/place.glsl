// Where a vertex lies. Places are counted from the eye, so that they stay exact far from the middle of the world.
#if defined(BONES)
uniform vec4 bones[72];                       // three rows a bone
in vec4 vertexTexCoord2;                      // two bones, and the second one's share of 255
vec3 placed(vec4 v) {
    int a = int(vertexTexCoord2.x) * 3, b = int(vertexTexCoord2.y) * 3; float share = vertexTexCoord2.z / 255.0;
    return vec3(dot(mix(bones[a], bones[b], share), v), dot(mix(bones[a + 1], bones[b + 1], share), v), dot(mix(bones[a + 2], bones[b + 2], share), v));
}
#else
#ifdef PLACES
in mat4 place;
#else
uniform mat4 place;
#endif
vec3 placed(vec4 v) { return (place * v).xyz; }
#endif
uniform mat4 toPicture;
uniform vec3 eye;
