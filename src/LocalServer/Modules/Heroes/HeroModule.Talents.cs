/*
 * Levels, rerolls, resets and swaps hero talents, and trades in the locks and powder these cost.
 * Talents live in the hero's Talent list; those replaced by a reroll go to a short list per hero
 * in the player's notes, from which ExchangeTalent can bring one back. Prices and refunds come
 * from the TalentLevel row for a talent's rating and level, with Refund returning a share of the
 * powder. Refunds must be worked out before a talent is replaced or its level reset.
 */
using Server.Game;

namespace Server.Modules;

sealed partial class HeroModule
{
    const int DiscardedTalentLimit = 5;

    /// <summary>The chances of a new talent's ratings 0 to 5, in percent. Rating 0 is that of the talents with which heroes come, and as strong as 1.</summary>
    static readonly int[] talentRatingOdds = [0, 60, 22, 12, 5, 1];

    /// <summary>Returns [level, powder].</summary>
    public object?[] UpgradeTalent(int hero, int index)
    {
        var owner = Me.Hero(hero);
        var talent = TalentAt(owner["Talent"], index);
        // The cap comes from the hero's current rank, so raising the rank makes room for more
        // levels.
        if (talent["Level"].Int() >= Tables["HeroRank"].Find(owner["Rank"].Int())!.Int("TalentMaxLevel"))
            Fail(Code.AtLimit);
        Pay(ItemKind.SoulStuff, TalentLevel(talent).Int("Upgrade"));
        return [talent.Count("Level"), Amount(ItemKind.SoulStuff)];
    }

    /// <summary>Locks beyond the carry limit are lost. Returns [locks, gems].</summary>
    public object?[] BuyLock(int amount)
    {
        if (amount < 1)
            Fail(Code.BadRequest);
        Pay(ItemKind.Gem, amount * Tables.Misc("Talent.LockPrice"));
        var limit = Tables["Item"].Find(Tables.ItemOf(ItemKind.TalentLock))!.Long("MaxAmount");
        // The full amount is paid before this cut: with a limit of 99 and 95 held, buying 10
        // charges for 10 and adds 4.
        Give(ItemKind.TalentLock, Math.Min(amount, limit - Amount(ItemKind.TalentLock)));
        return [Amount(ItemKind.TalentLock), Amount(ItemKind.Gem)];
    }

    /// <summary>Grinds soul stones into powder. Returns [powder, changes].</summary>
    public object?[] GetSophia(Pair[] stones)
    {
        foreach (var (item, amount) in stones)
        {
            var hero = Tables["HeroData"].FirstOrDefault(row => row.Int("SoulStoneID") == item);
            // Common stones use rate 0 and a hero's own stones the rate of its starting rank. Null
            // marks an item that is neither, which is refused.
            var rank = item == Tables.ItemOf(ItemKind.CommonStone) ? 0 : hero?.Int("InitRank");
            if (rank is null || amount < 1)
                Fail(Code.BadRequest);
            Pay(item, amount);
            Give(ItemKind.SoulStuff, amount * (long)Tables.Misc($"Talent.Convert_{rank}"));
        }
        return [Amount(ItemKind.SoulStuff), Changes()];
    }

    /// <summary>With the locked slots it rolls new talents for the others; without them it returns all talents to level 0.</summary>
    public object?[] ResetTalent(int hero, int[]? locked = null) => locked is null ? ResetTalentLevels(hero) : RerollTalents(hero, locked);

    public object?[] GetDiscardedTalents(int hero) => [Discarded(hero)];

    /// <summary>Returns [powder].</summary>
    public object?[] ExchangeTalent(int hero, int discardedIndex, int nowIndex)
    {
        var talents = Me.Hero(hero).List("Talent");
        var discarded = Discarded(hero);
        var leaving = TalentAt(talents, nowIndex);
        var returning = TalentAt(discarded, discardedIndex);
        var total = TalentLevel(returning).Int("Total");
        // The refunds of both talents lower the price. With totals of 100 returning and 60
        // leaving, a fee of 10 and a return share of 0.5, it is 100 + 10 - 30 - 50 = 30. A
        // negative result is paid out to the player.
        var price = total + (long)Tables.Misc("Talent.Refresh_k") - Refund(TalentLevel(leaving).Int("Total")) - Refund(total);
        if (price > 0)
            Pay(ItemKind.SoulStuff, price);
        else
            Give(ItemKind.SoulStuff, -price);
        // The two talents trade places, so the discarded list keeps its length and order. Clones
        // are needed because a JSON node can't have two parents.
        talents[nowIndex] = returning.DeepClone();
        discarded[discardedIndex] = leaving.DeepClone();
        return [Amount(ItemKind.SoulStuff)];
    }

    /// <summary>Returns [locks, powder, [[talent, rating] for each slot that was not locked]].</summary>
    object?[] RerollTalents(int hero, int[] locked)
    {
        var talents = Me.Hero(hero).List("Talent");
        var slots = Enumerable.Range(0, talents.Count).Except(locked).ToList();
        // Catches duplicate and out-of-range locks. With 4 talents, locking [1, 1] leaves 3 slots,
        // and 3 + 2 isn't 4; locking [9] leaves 4, and 4 + 1 isn't 4 either.
        if (slots.Count + locked.Length != talents.Count)
            Fail(Code.BadRequest);
        if (slots.Count == 0)
            Fail(GrowthCode.AllTalentsLocked);
        Pay(ItemKind.TalentLock, locked.Length);
        Pay(ItemKind.SoulStuff, slots.Count * Tables.Misc("Talent.Refresh_k"));

        var discarded = Discarded(hero);
        foreach (var slot in slots)
        {
            var old = TalentAt(talents, slot);
            Give(ItemKind.SoulStuff, Refund(PowderSpent(old)));
            discarded.Insert(0, old.DeepClone());
            // Built anew for each slot, since it must leave out the talents held now, including
            // the locked ones, the one being replaced and those rolled earlier in this loop. This
            // keeps a new talent from doubling another.
            var others = Tables["HeroTalent"].Where(row => talents.All(talent => talent!["TalentID"].Int() != row.ID)).ToList();
            talents[slot] = new JsonObject { ["TalentID"] = others[Chance.Next(others.Count)].ID, ["Level"] = 1, ["Rating"] = RollTalentRating() };
        }
        // New entries go in at the front, so cutting behind the limit removes the oldest.
        while (discarded.Count > DiscardedTalentLimit)
            discarded.RemoveAt(DiscardedTalentLimit);
        var rolled = slots.Select(slot => new[] { talents[slot]!["TalentID"].Int(), talents[slot]!["Rating"].Int() });
        return [Amount(ItemKind.TalentLock), Amount(ItemKind.SoulStuff), rolled];
    }

    /// <summary>The powder comes back as the hero's soul stones. Returns [gems, soul stones].</summary>
    object?[] ResetTalentLevels(int hero)
    {
        var talents = Me.Hero(hero).List("Talent");
        // With nothing above level 0 there is nothing to give back, so the request is refused
        // before gems are taken.
        if (talents.All(talent => talent!["Level"].Int() == 0))
            Fail(Code.NotYet);
        Pay(ItemKind.Gem, Tables.Misc("Hero.ResetTalentGemCost"));
        var kind = Tables["HeroData"].Find(Heroes.KindOf(hero))!;
        var powder = Refund(talents.Sum(talent => PowderSpent(talent!)));
        // Whole stones only: 130 powder at a rate of 50 gives 2, and the remaining 30 is lost.
        Give(kind.Int("SoulStoneID"), powder / (long)Tables.Misc($"Talent.Convert_{kind.Int("InitRank")}"));
        foreach (var talent in talents)
            talent!["Level"] = 0;
        return [Amount(ItemKind.Gem), Amount(kind.Int("SoulStoneID"))];
    }

    /// <summary>
    /// The picked position is itself the rating; the weights add up to 100, and the 0 in front
    /// keeps rating 0 from being rolled.
    /// </summary>
    int RollTalentRating() => Chance.PickIndex(talentRatingOdds);

    /// <summary>The newest first.</summary>
    JsonArray Discarded(int hero)
    {
        // The result isn't used; the call puts the id through the same hero lookup as the other
        // requests before the notes are touched.
        _ = Me.Hero(hero);
        return Me.Notes.Object("DiscardedTalents").List($"{hero}");
    }

    static JsonObject TalentAt(JsonNode? talents, int index) =>
        index >= 0 && talents.At(index) is JsonObject talent ? talent : throw new Refusal(Code.BadRequest, $"no talent at {index}");

    /// <summary>
    /// First throws when no row matches, so the table needs a row for each rating and level in use,
    /// including level 0, which a reset sets.
    /// </summary>
    Row TalentLevel(JsonNode talent) => TalentLevel(talent["Rating"].Int(), talent["Level"].Int());
    Row TalentLevel(int rating, int level) => Tables["TalentLevel"].First(row => row.Int("Rating") == rating && row.Int("Level") == level);

    /// <summary>Level 1 comes free with a talent, so it doesn't count.</summary>
    int PowderSpent(JsonNode talent) => Math.Max(0, TalentLevel(talent).Int("Total") - TalentLevel(talent["Rating"].Int(), 1).Int("Total"));

    /// <summary>
    /// Rounds down to whole powder: 45 at a share of 0.5 gives 22. The product is computed in
    /// float, and double could give a different result next to a whole number.
    /// </summary>
    long Refund(int powder) => (long)MathF.Floor(powder * (float)Tables.Misc("Talent.Return_a"));
}
