namespace Game;

/// <summary>A great demon rears up, throws himself into a blow, and stays bent over whom he has struck before he straightens up.</summary>
sealed class Smite(Beat beat, AnimationClip swing, Smite.Manner manner) : Movement
{
    /// <param name="Over">Degrees by which he is bent forwards as he lands.</param>
    /// <param name="Round">Degrees by which he winds up his body and then swings it round.</param>
    /// <param name="High">How high he leaps, in metres.</param>
    public readonly record struct Manner(float Over, float Round = 0, float High = 0);

    /// <summary>Degrees by which he leans back before, and the seconds in which he does so and in which he comes down from there.</summary>
    const float Back = 18, Rearing = .3f, Throwing = .2f, Leaping = .42f;

    /// <summary>The seconds for which he stays bent, and in which he then straightens up.</summary>
    const float Bent = .25f, Straightening = .5f;

    /// <summary>How much taller he makes himself before, and how far he is squashed where he lands.</summary>
    const float Stretched = .06f, Squashed = .14f;

    public override bool IsOver => beat.HasMissed || beat.SinceBlow > Bent + Straightening;
    public override bool GoesOn => beat.HasLanded;

    public override Appearance Add(Actor actor, Appearance seen)
    {
        var (left, since) = (Math.Max(0, beat.UntilBlow), beat.SinceBlow);
        var falls = manner.High > 0 ? Leaping : Throwing;
        var thrown = beat.HasLanded ? Maths.Step(Bent + Straightening, Bent, since) : Maths.Step(falls, 0, left);
        var reared = beat.HasLanded ? 0 : Maths.Step(0, Rearing, Age) * (1 - thrown);
        var leap = beat.HasLanded ? 0 : Arc(Maths.Clamp01(1 - left / falls));
        var ahead = actor.InWorld((beat.Target.Home - actor.Home).Normalized);
        return seen with
        {
            At = seen.At + Vector3.Up * (manner.High * leap),
            Turned = seen.Turned + manner.Round * (beat.HasLanded ? thrown : thrown * 2 - reared),
            Tall = seen.Tall + Stretched * Math.Max(leap, reared) - (beat.HasLanded ? Squashed * Maths.Step(Bent, 0, since) : 0),
            Acting = seen.Acting with
            {
                Clip = swing, Time = swing.Events is [var hit, ..] ? Math.Max(0, hit.Time + (beat.HasLanded ? since : -left)) : Age, Face = "fierce", IsInAir = manner.High * leap > 0,
                Lean = seen.Acting.Lean + ahead * (manner.Over * thrown * thrown - Back * reared),
            },
        };
    }
}
