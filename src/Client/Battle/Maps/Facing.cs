namespace Game;

/// <summary>Turns the bodies of fighters, who are shown beside their spots, to what they look at there.</summary>
static class Facing
{
    /// <summary>
    /// Degrees a second by which one turns to what he looks at, to the viewer when he gets the stage, and to his foe when he dashes to him.
    /// </summary>
    const float Turning = 360, TurningForStage = 720, TurningForDash = 1080;

    /// <summary>The same for a boss, who is heavy.</summary>
    const float TurningOfBoss = 60;

    public static void Turn(CharacterRenderer body)
    {
        if (Time.Now < body.RejoicesUntil)
        {
            body.Turn = Maths.MoveTowards(body.Turn, body.TurnToViewer(past: 20, body.Turn), TurningForStage * (GameManager.ins.IsEnding ? Time.RealDelta : Time.Delta));
            return;
        }
        if (body.Object.Get<BossGestures>() is { } gestures)
        {
            // His own rotation springs from victim to victim, and would take his face away from the viewer for a moment.
            gestures.PastViewer = Maths.MoveTowards(gestures.PastViewer, PastViewer(body), TurningOfBoss * (GameManager.ins.IsEnding ? Time.RealDelta : Time.Delta));
            body.Turn = body.TurnToViewer(past: 0) + gestures.PastViewer;
            return;
        }
        if (FightBeside(body) is { } fight)
        {
            // The rules turn him from foe to foe meanwhile.
            var (own, way) = (body.transform.Angles.Y, Heading(fight - body.Standing));
            var left = Maths.AngleBetween(own + body.Turn, way);
            body.Turn = Maths.AngleBetween(own, way - left + Maths.MoveTowards(0, left, Turning * Time.Delta));
            return;
        }
        var leader = HighLightCamera.Leader;
        body.Turn = leader && leader.c == body.c || body.LeapsTo is { }
            ? Maths.MoveTowards(body.Turn, body.TurnToViewer(past: 60, TurnToFight(body)), TurningForStage * Time.RealDelta)
            : Maths.MoveTowards(body.Turn, TurnToFight(body), (body.Dashed == default ? Turning : TurningForDash) * (GameManager.ins.IsEnding ? Time.RealDelta : Time.Delta));
    }

    /// <summary>Where others fight while he waits: on the ground between both sides, or at a giant. Null if he doesn't wait.</summary>
    internal static Vector3? FightBeside(CharacterRenderer body)
    {
        if (!body.WatchesFight || Camera.Main is var camera && !camera)
            return null;
        if (body.Opponent is var foe && foe && foe!.IsGiant)
            return foe.Standing;
        return camera!.Object.Get<Crowd>() is var crowd && crowd && crowd!.Lane is { } lane ? lane : foe ? foe!.Standing : null;
    }

    /// <summary>How far a boss, whom all pictures show, turns from the viewer to those whom he strikes. Both his eyes stay in view.</summary>
    static float PastViewer(CharacterRenderer body)
    {
        const float most = 36;
        return Math.Clamp(Maths.AngleBetween(body.TurnToViewer(past: 0), TurnToFight(body)), -most, most);
    }

    static float TurnToFight(CharacterRenderer body)
    {
        if (body.Object.Get<FakeWorldBoss>())
            return body.TurnToViewer(past: 16); // From the side, his arms and his halo would look broken.
        var target = body.Opponent;
        var state = body.characterState;
        if (!state.IsCurrentState(CharacterFSM.State.Run) && (target || !body.characterHealth.isAlive || !state.IsCurrentState(CharacterFSM.State.Idle)))
            return target ? TurnToTarget(body, target!) : 0;
        if (target)
            return TurnToFoe(body, target!);
        var nearest = GameManager.ins.NotInBattle ? null : CharacterManager.Ins.FindNearstEneny(body);
        return nearest ? TurnToFoe(body, nearest!.characterRenderer) : 0;
    }

    static float TurnToTarget(CharacterRenderer body, CharacterRenderer target)
    {
        // Who has dashed to his foe strikes him from right beside him, wherever his own step and the blow have carried both.
        var seen = body.Dashed == default ? target.WayFrom(body) : target.Standing - body.Standing;
        // Skills turn their casters as they need it.
        var own = body.characterState.IsCurrentState(CharacterFSM.State.Skill)
            ? Heading(target.transform.Position - body.transform.Position) : body.transform.Angles.Y;
        return Maths.AngleBetween(own, Heading(seen));
    }

    /// <summary>Who waits, runs to his place or out of a danger doesn't turn his back to the foes, or he would seem to flee.</summary>
    static float TurnToFoe(CharacterRenderer body, CharacterRenderer foe)
    {
        const float most = 20, behind = 140;
        var away = Maths.AngleBetween(body.transform.Angles.Y, Heading(foe.WayFrom(body)));
        // Who has begun to turn goes on the same way round.
        if (MathF.Abs(away) > behind && away * body.Turn < 0)
            away -= MathF.CopySign(360, away);
        return away - Math.Clamp(away, -most, most);
    }

    static float Heading(Vector3 way) => MathF.Atan2(way.X, way.Z) / Maths.ToRadians;
}
