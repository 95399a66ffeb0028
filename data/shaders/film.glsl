// From an amount of light to what a screen shows, the way film does it.
vec3 film(vec3 x) { x = x * (2.51 * x + 0.03) / (x * (2.43 * x + 0.59) + 0.14); return sqrt(clamp(x, 0.0, 1.0)); }
