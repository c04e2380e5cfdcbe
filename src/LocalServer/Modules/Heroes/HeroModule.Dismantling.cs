/*
 * Turns heroes back into items. Defuse is the request; GiveUp does the work and also serves
 * UpRank, which consumes material heroes without asking for soul stones. For each hero it reads
 * what was invested, moves the equipment to the bag and only then removes the hero. Experience is
 * pooled over the heroes and paid out as potions at the end.
 */
using Server.Game;

namespace Server.Modules;

sealed partial class HeroModule
{
    /// <summary>Returns [items returned, bag changes, the equipment that the heroes wore].</summary>
    public object?[] Defuse(int[] heroes)
    {
        if (heroes.Length == 0)
            Fail(Code.BadRequest);
        var (returned, equipment) = GiveUp(heroes, forSoulStones: true);
        return [returned, Changes(), equipment];
    }

    /// <summary>Removes heroes and gives back their equipment, their meridian stones and most of their experience.</summary>
    (IReadOnlyCollection<Pair> Items, List<object?[]> Equipment) GiveUp(int[] ids, bool forSoulStones)
    {
        List<Pair> items = [];
        List<object?[]> equipment = [];
        var bag = new Bag(Me, Tables, Now, Chance);
        var exp = 0L;
        foreach (var id in ids)
        {
            var hero = Me.Hero(id);
            if (forSoulStones)
                items.Add(new(Tables["HeroData"].Find(Heroes.KindOf(id))!.Int("SoulStoneID"), SoulStonesOf(hero)));
            items.Add(new(Tables.ItemOf(ItemKind.MeridianStone), MeridianStonesOf(hero)));
            exp += hero["Exp"].Long();
            // Each piece is cloned because a JSON node can have only one parent, and this one
            // still hangs on the hero.
            foreach (var piece in hero.List("Equip").OfType<JsonObject>())
                equipment.Add(Equipment.Array(bag.Keep(piece.DeepClone().AsObject(), out var index), index));
            RemoveHero(id);
        }
        // The ratio applies to the pooled experience, so rounding loss occurs once and not per
        // hero.
        items.AddRange(Potions((long)(exp * Tables.Misc("Hero.DefuseExpConvertRatio"))));
        // Drops zero amounts and merges equal items: 10 and 25 of one stone become a single entry
        // of 35.
        List<Pair> merged = [.. items.Where(item => item.Amount > 0).GroupBy(item => item.Item, (item, same) => new Pair(item, same.Sum(pair => pair.Amount)))];
        return (Give(merged), equipment);
    }

    protected internal override Enum? KeepsHero(int hero) => hero == Me.Profile["DefaultRoleID"].Int() ? HeroCode.IsLead : null;

    /// <summary>
    /// Discarded talents are stored in the notes, outside the hero object, so they need their own
    /// removal.
    /// </summary>
    protected internal override void OnHeroGone(int hero) => Me.Notes.Object("DiscardedTalents").Remove(hero.Key());

    /// <summary>
    /// Counts from the rank the hero's kind starts with, not its current rank, then adds the
    /// conversion value of each mantra buff at its level.
    /// </summary>
    long SoulStonesOf(JsonObject hero)
    {
        var buffs = hero.Object("Mantra").SelectMany(mantra => mantra.Value?["Buff"] as JsonObject ?? []);
        return Tables["HeroRank"].Find(FirstRankOf(hero["ID"].Int()))!.Int("SoulStoneConvert")
            + buffs.Sum(buff => Tables["MantraLevel"].Find(buff.Value.Int())?.Int("SoulStoneConvert") ?? 0);
    }

    /// <summary>
    /// At rank 3 with level 2, this sums the points of ranks 1 and 2, the first two of rank 3, and
    /// the loose stones in the next point.
    /// </summary>
    long MeridianStonesOf(JsonObject hero)
    {
        var meridian = hero.Object("Meridian");
        var rank = meridian["MeridianRank"].Int();
        var lit = Tables["Meridian"].Where(point => point.Int("Rank") < rank).Concat(MeridianPoints(meridian).Take(meridian["Level"].Int()));
        return lit.Sum(point => point.Int("UpgradeStone")) + meridian["StoneCount"].Int();
    }

    /// <summary>
    /// Largest potion first: with potions of 1000 and 100, 2350 experience gives 2 and 3, and the
    /// last 50 is lost. Potions without a positive value are left out, as they would divide by
    /// zero.
    /// </summary>
    IEnumerable<Pair> Potions(long exp)
    {
        var potions = Tables["Item"].Where(item => item.Int("ItemType") == (int)ItemKind.ExpPotion && item.Int("ItemParam") > 0);
        foreach (var potion in potions.OrderByDescending(potion => potion.Int("ItemParam")))
        {
            yield return new(potion.ID, exp / potion.Int("ItemParam"));
            exp %= potion.Int("ItemParam");
        }
    }
}
