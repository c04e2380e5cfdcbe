namespace Game;

/// <summary>
/// Lets one see at once where to look: whoever stands in the leading blow of two sides is lit and drawn larger, as if nearer, and all others stand smaller in a cool shade.
/// </summary>
static class Spotlight
{
    /// <summary>How bright and how large who stands in it is shown.</summary>
    const float Lit = 1.14f;
    internal const float Nearer = 1.2f;

    /// <summary>How bright all others are, and beside a giant, who is bright himself.</summary>
    internal const float Shaded = .84f, BesideGiant = .92f;

    /// <summary>The share of the light that is left after a real second is e to minus the pace, there and back, and that of the growth.</summary>
    const float Brightening = 11, Darkening = 5, Growing = 12;

    /// <summary>For how many real seconds before the blow somebody comes nearer. On his way he would hide others.</summary>
    const float Arriving = .2f;

    /// <param name="others">How bright all others are, or 1 while no ground is free for a leading blow.</param>
    /// <param name="seconds">Without time, all are at once as bright and as large as usual.</param>
    public static void Follow(float others, float seconds = float.PositiveInfinity)
    {
        var isLit = others < 1 && LeadingBlow.IsSeen && !GameManager.ins.IsEnding;
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var fighter in side)
                if (fighter && fighter.characterRenderer is var body && body.MainRenderer is ModelRenderer shown)
                {
                    var stands = isLit && !body.IsGiant && LeadingBlow.IsWatchedIn(body);
                    if (!HighLightCamera.IsTaken) // A great skill has a light of its own.
                        shown.Brightness = Maths.Blend(shown.Brightness, !isLit || body.IsGiant ? 1 : stands ? Lit : others, Share(stands ? Brightening : Darkening));
                    if (!HighLightCamera.Shows(body))
                        body.Growth = Maths.Blend(body.Growth, stands && LeadingBlow.Of(body) is { Struck.IsGiant: false, UntilBlow: < Arriving } ? Nearer : 1, Share(Growing));
                }

        float Share(float pace) => 1 - MathF.Exp(-seconds * pace);
    }
}
