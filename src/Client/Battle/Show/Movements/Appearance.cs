namespace Game;

/// <summary>Where and how an <see cref="Actor"/> is seen in a frame. His place lies on the <see cref="Stage"/>: right, up and away from the viewer.</summary>
/// <param name="Turned">Degrees by which he is turned away from whom he fights.</param>
/// <param name="Alpha">Below 1 one sees through him.</param>
/// <param name="Tall">How far he is stretched, as a factor. He becomes as much thinner.</param>
/// <param name="Throws">At whom something of his flies, and which share of its way is over.</param>
readonly record struct Appearance(Vector3 At, Acting Acting, float Turned = 0, float Alpha = 1, float Tall = 1, (Actor At, float Share)? Throws = null);
