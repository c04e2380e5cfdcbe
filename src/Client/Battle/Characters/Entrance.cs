namespace Game;

/// <summary>Lets a fighter leap onto his spot from above the picture, so that who has just fallen there is out of his way.</summary>
sealed class Entrance(CharacterHealth fighter, Place body, FootMark? mark)
{
    /// <summary>Seconds until he lands, and the height from which he comes.</summary>
    const float Duration = .3f, Height = 4.5f;

    readonly float ground = body.LocalPosition.Y;
    float timer;

    public void Advance(float seconds)
    {
        if (timer >= Duration)
            return;
        timer += seconds;
        var age = Math.Min(timer / Duration, 1);
        body.LocalPosition = body.LocalPosition with { Y = ground + Height * (1 - age * age) };
        if (mark && fighter.isAlive)
            mark.Active = age >= 1;
    }
}
