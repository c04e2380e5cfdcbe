namespace Game;

/// <summary>Makes those brighter who stand in the leading blow of two sides, and all others a little darker. Their colours stay clean: the difference makes the light.</summary>
static class Spotlight
{
    /// <summary>The share of the light that is left after a real second is e to minus the pace, there and back.</summary>
    const float Lit = 1.12f, Shaded = .9f, Brightening = 11, Darkening = 5;

    /// <param name="isFree">Whether the ground between two sides is free for it.</param>
    /// <param name="seconds">Without time, all are at once as bright as usual.</param>
    public static void Follow(bool isFree, float seconds = float.PositiveInfinity)
    {
        if (GameModeGlory.Ins is { } || HighLightCamera.IsTaken) // A great skill has a light of its own, and duellists need none.
            return;
        var isLit = isFree && LeadingBlow.IsSeen && !GameManager.ins.IsEnding;
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var fighter in side)
                if (fighter && fighter.characterRenderer is var body && body.MainRenderer is ModelRenderer shown)
                {
                    var stands = LeadingBlow.Shows(body);
                    shown.Brightness = Maths.Blend(shown.Brightness, !isLit || body.IsGiant ? 1 : stands ? Lit : Shaded, 1 - MathF.Exp(-seconds * (stands ? Brightening : Darkening)));
                }
    }
}
