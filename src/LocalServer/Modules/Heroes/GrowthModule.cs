using Server.Game;

namespace Server.Modules;

/// <summary>Has no actions: those of talents, meridians, mantras, spirit stones and biographies belong to <see cref="HeroModule"/>.</summary>
sealed class GrowthModule : Module
{
    /// <summary>The rating of some of the heroes outside the team.</summary>
    const int BenchRating = 3;

    /// <summary>Enough for two biography chapters, and for one hero outside the team to fill all spirit stone slots.</summary>
    protected internal override void OnGrown()
    {
        foreach (var chapter in Tables["History"].Skip(1).Take(2))
            Give(chapter.Int("ItemID"), chapter.Int("ItemAmount"));
        Give(Tables["HeroRatingSuit"].Find(BenchRating)!.Pairs("SpiritStone"));
    }
}
