namespace Game;

/// <summary>A newcomer leaps onto his mark from the side of the picture, and lands in a crouch.</summary>
sealed class LeapIn : Movement
{
    const float Far = 3.2f, High = 1.1f, Leaping = .4f, Rising = .3f;

    public override bool IsOver => Age > Leaping + Rising;

    public override Appearance Add(Actor actor, Appearance seen)
    {
        var share = Maths.Clamp01(Age / Leaping);
        return seen with
        {
            At = seen.At + seen.At.Normalized * (Far * (1 - share)) + Vector3.Up * (High * Arc(share)),
            Acting = seen.Acting with
            {
                Waits = false, IsInAir = share < 1, Face = "fierce", Crouches = share < 1 ? 0 : Maths.Step(Leaping + Rising, Leaping, Age),
            },
        };
    }
}
