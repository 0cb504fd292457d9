// The tones of the place: what the lamp reaches is multiplied by one, what lies in shadow by the other.
uniform vec3 lightTone;
uniform vec3 shadeTone;
