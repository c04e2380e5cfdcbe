using Server.Game;

namespace Server.Modules;

sealed partial class HeroModule
{
    /// <summary>Returns [the new hero, the soul stones left].</summary>
    public object?[] UnlockHero(int kind)
    {
        var heroes = Me.State.Object("Hero");
        var known = heroes.Select(hero => hero.Key).ToHashSet();
        var stone = PayForSummons(kind);
        Give(kind, 1);
        if (heroes.Count == known.Count)
            Fail(HeroCode.TooManyOfKind);
        return [heroes.First(hero => !known.Contains(hero.Key)).Value, Amount(stone)];
    }

    /// <summary>Returns the hero as a reward entry, which also carries the soul stones left.</summary>
    public object?[] FieldCall(int kind)
    {
        PayForSummons(kind);
        DropChanges();
        Give(kind, 1);
        return [Changes()];
    }

    int PayForSummons(int kind)
    {
        if (Tables["HeroField"].Find(kind) is not { } field)
            throw new Refusal(Code.BadRequest, $"no field {kind}");
        Pay(field.Int("SoulStoneID"), field.Int("SoulStoneCost"));
        return field.Int("SoulStoneID");
    }
}
