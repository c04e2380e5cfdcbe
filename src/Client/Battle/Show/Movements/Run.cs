namespace Game;

/// <summary>Somebody runs on at his mark while the stage goes to the next court. One sees the land pass by. Foes keep their eyes on the heroes.</summary>
sealed class Run(Beat march, Stage stage, AnimationClip run) : Movement
{
    /// <summary>How far one comes in a second of the clip, the pace from which on he runs, and the seconds in which he turns to the road and back.</summary>
    const float Stride = 3.6f, Slowest = .7f, Turning = .25f;

    readonly float begun = RandomStream.Looks.Value * run.Length; // In step they would seem drilled.

    public override bool IsOver => march.SinceBlow > Turning;

    public override Appearance Add(Actor actor, Appearance seen)
    {
        var way = stage.Place.DirectionToLocal(stage.Pace);
        var ahead = MathF.Atan2(way.X, way.Z) / Maths.ToRadians + stage.Slant;
        return seen with
        {
            Turned = !actor.IsOurs ? seen.Turned : Maths.AngleBetween(0, actor.TurnToViewer + 180 + ahead) * Maths.Step(0, Turning, Age) * Maths.Step(Turning, 0, march.SinceBlow),
            Acting = stage.Pace.Length < Slowest ? seen.Acting with { Waits = false }
                : seen.Acting with { Clip = run, Time = begun + stage.Gone / Stride, Fade = .15f, Runs = true, Waits = false, Face = actor.IsOurs ? "bright" : "fierce", Watched = null },
        };
    }
}
