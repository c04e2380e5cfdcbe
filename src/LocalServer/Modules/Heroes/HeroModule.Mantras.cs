/*
 * Raises a hero's mantras with experience potions and their buffs with soul stones. Both requests
 * get the mantra's state from MantraOf, which creates it inside the hero on first use, and change
 * it in place. The mantra's level in turn caps the level of its buffs.
 */
using Server.Game;

namespace Server.Modules;

sealed partial class HeroModule
{
    /// <summary>Each level that the mantra leaves costs gems. Returns [total experience, gems, changes].</summary>
    public object?[] MantraIntensify(int hero, int mantra, Pair[] potions)
    {
        var state = MantraOf(hero, mantra);
        var levels = Tables["MantraLevel"];
        var level = state["Level"].Int();
        // Levels start at 0, so the last row's position is the highest level: 11 rows allow level
        // 10.
        if (level >= levels.Count - 1)
            Fail(Code.AtLimit);
        var exp = state["Exp"].Long();
        foreach (var (item, amount) in potions)
        {
            var potion = Tables["Item"].Find(item);
            if (amount < 1 || potion?.Int("ItemType") != (int)ItemKind.ExpPotion)
                Fail(Code.BadRequest);
            Pay(item, amount);
            exp += amount * potion.Int("ItemParam");
        }
        // Experience is a running total that levelling doesn't reduce. With thresholds of 100 and
        // 300, a total of 350 lifts level 0 to 2 and costs the gems of rows 0 and 1.
        while (level < levels.Count - 1 && exp >= levels[level].Long("MantraExp"))
            Pay(ItemKind.Gem, levels[level++].Int("GemCost"));
        state["Level"] = level;
        // Experience above the last threshold is dropped, though its potions are spent.
        state["Exp"] = Math.Min(exp, levels[^1].Long("MantraExp"));
        return [state["Exp"], Amount(ItemKind.Gem), Changes()];
    }

    /// <summary>Takes the hero's own soul stones first. Returns [level, own soul stones, common soul stones].</summary>
    public object?[] UpgradeMantraBuff(int hero, int mantra, int skill)
    {
        var state = MantraOf(hero, mantra);
        var buff = $"{skill}";
        if (!Tables["Mantra"].Find(mantra)!.Text("Buffs").Split('|').Contains(buff))
            Fail(Code.BadRequest);
        var buffs = state.Object("Buff");
        if (buffs[buff].Int() >= state["Level"].Int())
            Fail(GrowthCode.MantraTooLow);
        // The row of the current buff level holds the price of the next one.
        var price = Tables["MantraLevel"][buffs[buff].Int()].Int("BuffLevel");
        var stone = Tables["HeroData"].Find(Heroes.KindOf(hero))!.Int("SoulStoneID");
        // With a price of 30 and 12 own stones, 12 own and 18 common stones are paid.
        var own = Math.Min(price, Amount(stone));
        Pay(stone, own);
        Pay(ItemKind.CommonStone, price - own);
        return [buffs.Count(buff), Amount(stone), Amount(ItemKind.CommonStone)];
    }

    /// <summary>
    /// The id is checked against the table first, so no state is created for an unknown mantra.
    /// </summary>
    JsonObject MantraOf(int hero, int mantra)
    {
        if (Tables["Mantra"].Find(mantra) is null)
            Fail(Code.BadRequest);
        var mantras = Me.Hero(hero).Object("Mantra");
        return (mantras[$"{mantra}"] ??= new JsonObject { ["ID"] = mantra, ["Level"] = 0, ["Exp"] = 0 }).AsObject();
    }
}
