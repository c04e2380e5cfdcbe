using Server.Game;

namespace Server.Modules;

sealed partial class HeroModule
{
    const int TopRank = 7;

    /// <summary>Adds fuse stones for every kind of hero.</summary>
    protected internal override void OnGrown()
    {
        foreach (var stone in Tables["Item"].Where(item => item.Int("ItemType") == (int)ItemKind.FuseStone))
            Give(stone.ID, 120 - Amount(stone.ID));
    }

    /// <summary>Common stones stand in for each material hero that is missing. The client counts the fuse stones off by itself.</summary>
    public object?[] UpRank(int id, int[] materials)
    {
        var hero = Me.Hero(id);
        var rank = hero["Rank"].Int();
        if (rank >= TopRank)
            Fail(Code.AtLimit);
        var needs = Tables["HeroRank"].Find(rank)!;
        var missing = needs.Int("NeedHeroCount") - materials.Length;
        if (missing < 0 || materials.Any(other => other == id || Heroes.KindOf(other) != Heroes.KindOf(id) || Me.Hero(other)["Rank"].Int() != rank))
            Fail(HeroCode.WrongMaterial);

        var firstRank = FirstRankOf(id);
        var bundle = Tables["HeroRank"].Find(firstRank)!.Int("UnlockSoulStone") * Math.Pow(3, rank - firstRank);
        Pay(ItemKind.CommonStone, missing * bundle);
        Pay(ItemOfKind(ItemKind.FuseStone, stone => stone.Int("ItemParam") == firstRank), needs.Int("FuseStoneAmount"));
        Pay(ItemKind.Gold, needs.Long("UpgradeGold"));
        DropChanges();

        hero["Rank"] = rank + 1;
        var (returned, equipment) = GiveUp(materials, forSoulStones: false);
        return [rank + 1, .. Me.Gold.Now, returned, Changes(), null, equipment, Amount(ItemKind.CommonStone)];
    }

    /// <summary>Returns [rating, gold, gold's start]; the break items left follow as a push.</summary>
    public object?[] UpgradeRating(int id)
    {
        var hero = Me.Hero(id);
        var rating = hero["Rating"].Int();
        if (rating >= Tables["HeroRating"].Count - 1)
            Fail(Code.AtLimit);
        var slots = Tables["HeroRatingSuit"].Find(rating)!.Pairs("SpiritStone").Count;
        if (!Enumerable.Range(0, slots).All(slot => hero["Spirit"].At(slot).Is()))
            Fail(HeroCode.SpiritsMissing);

        var costs = Tables["HeroRating"].Find(rating)!;
        var breakItem = ItemOfKind(ItemKind.BreakItem, item => item.Int("Grade") == 5);
        Pay(ItemKind.Gold, costs.Long("GoldCost"));
        Pay(breakItem, costs.Int("BreakCost"));
        hero["Rating"] = rating + 1;
        hero["Spirit"] = new JsonArray();
        Push(Me.ID, "Item.ChangeAmount", breakItem, Amount(breakItem), 0);
        return [rating + 1, .. Me.Gold.Now];
    }

    int FirstRankOf(int hero) => Tables["HeroData"].Find(Heroes.KindOf(hero))!.Int("InitRank");

    /// <summary>The first item of a kind that fits, else the first of that kind.</summary>
    int ItemOfKind(ItemKind kind, Func<Row, bool> fits) =>
        Tables["Item"].FirstOrDefault(item => item.Int("ItemType") == (int)kind && fits(item))?.ID ?? Tables.ItemOf(kind);
}
