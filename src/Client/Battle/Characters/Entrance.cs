namespace Game;

/// <summary>Lets a fighter leap onto his spot from behind, over who has just fallen there.</summary>
sealed class Entrance(CharacterHealth fighter, Place body, FootMark? mark)
{
    /// <summary>Seconds until he lands, how high he leaps, and from how far.</summary>
    const float Duration = .35f, Height = .9f, Far = 3;

    /// <summary>The room that he takes to each side, with which he stays in the picture.</summary>
    const float Reach = 1.2f;

    readonly Vector3 ground = body.LocalPosition;
    float timer;

    public void Advance(float seconds)
    {
        if (timer >= Duration)
            return;
        timer += seconds;
        var age = Math.Min(timer / Duration, 1);
        body.LocalPosition = ground + new Vector3(0, Height * 4 * age * (1 - age), -Far * (1 - age));
        if (Camera.Main is var view && view)
            body.Position -= view.Place.Right * view.Excess(body.Position, Reach);
        if (mark && fighter.isAlive)
            mark.Active = age >= 1;
    }
}
