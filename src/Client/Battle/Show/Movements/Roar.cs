namespace Game;

/// <summary>A great demon shows himself: he makes himself tall and roars.</summary>
sealed class Roar(Beat beat, AnimationClip roar) : Movement
{
    const float Stretched = .1f, Rises = .35f;

    public override bool IsOver => beat.IsOver;

    public override Appearance Add(Actor actor, Appearance seen) => seen with
    {
        Tall = seen.Tall + Stretched * During(Age, roar.Length, Rises, Rises),
        Turned = seen.Turned + actor.TurnToViewer,
        Acting = seen.Acting with { Clip = roar, Time = Age, Face = "fierce", Watched = null },
    };
}
