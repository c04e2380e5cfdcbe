namespace Game;

/// <summary>How large the caster of a great skill is shown: he grows while all await his blow, and then returns to his size.</summary>
sealed class StageGrowth(Camera camera)
{
    /// <summary>How much larger he becomes at most, and the share of the picture's height that he may fill.</summary>
    const float Most = 1.5f, Tallest = .42f;

    /// <summary>By how much of his size he grows in a real second, and shrinks.</summary>
    const float Growing = 5, Shrinking = .8f;

    CharacterRenderer? caster;

    /// <param name="next">Whose blow all await.</param>
    public void Advance(CharacterRenderer? next)
    {
        if (next && !ReferenceEquals(next, caster))
        {
            if (caster)
                caster!.Growth = 1;
            caster = next;
        }
        if (caster)
            caster!.Growth = next ? Maths.MoveTowards(caster.Growth, Largest(caster), Growing * Time.RealDelta) : Maths.MoveTowards(caster.Growth, 1, Shrinking * Time.RealDelta);
        if (!next && caster && caster!.Growth <= 1)
            caster = null; // From now on, others may let him grow.
    }

    /// <summary>How large somebody may be at his place, with his crown below the controls.</summary>
    public float Largest(CharacterRenderer body)
    {
        var place = camera.Object.Get<Crowd>() is { } crowd ? crowd.PlaceOf(body) : body.Standing;
        var crown = body.Object.Get<BossGestures>() is { } giant ? giant.Crown : body.Crown;
        var room = camera.HeightBelow(Math.Min(HUDSpace.Ceiling, camera.WorldToViewport(place).Y + Tallest), place);
        return room > 0 ? Math.Clamp(room / (body.Stature * crown), 1, Most) : 1; // Beside the camera there is none.
    }
}
