namespace Game;

/// <summary>Tells how heavy hits are, by the victim's life and by what is usual in the running fight.</summary>
public static class HitScale
{
    /// <summary>How many usual hits a hit has to be worth so that one looks at it.</summary>
    internal const float Notable = 3;

    /// <summary>The damage that the player's heroes usually do with a hit; 0 before their first.</summary>
    static float usual;

    /// <summary>How much more each hit counts where few heroes do what a whole team does elsewhere.</summary>
    static float OfFew
    {
        get
        {
            const int team = 5;
            var heroes = GameModeGlory.Ins is null ? Client.Game.GameInfo.Team?.ActualCount : 1;
            return heroes is > 0 and < team ? (float)team / heroes.Value : 1;
        }
    }

    /// <summary>Forgets the hits of the last fight.</summary>
    public static void Reset() => usual = 0;

    public static void Note(CharacterCom murderer, float damage)
    {
        const float pace = .05f;
        if (murderer.characterState.union == CharacterUnion.Union_2)
            usual = usual == 0 ? damage : usual + (damage - usual) * pace;
    }

    /// <summary>The loss or gain in usual hits. For the player's heroes, and for all healing, a twelfth of the life is one.</summary>
    public static float InHits(CharacterHealth character, float life, bool heals = false)
    {
        const int hitsPerLife = 12;
        if (heals || usual == 0 || character.characterState.union == CharacterUnion.Union_2)
            return life / character.HPMax * hitsPerLife * OfFew;
        return life / usual * OfFew;
    }

    /// <summary>Returns 0 for a scratch and 1 for a hit that takes an eighth of the life, or five times the usual damage.</summary>
    public static float WeightOf(CharacterHealth victim, float damage, bool critical)
    {
        const float heavyShare = .12f;
        // Where few heroes fight, not each of their blows is a heavy one.
        var heavyHits = 5 * MathF.Sqrt(OfFew);
        var weight = MathF.Sqrt(Math.Max(damage / victim.HPMax / heavyShare, InHits(victim, damage) / heavyHits));
        return Maths.Clamp01(critical ? Math.Max(weight * 1.2f, .6f) : weight);
    }
}
