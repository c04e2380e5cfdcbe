/*
 * Keeps a hero's talents in use and the discarded ones, and sends the requests that reset,
 * exchange or pay for them. Nothing changes locally until the server replies; the handlers then
 * overwrite the amounts with the totals received and update the lists. In both lists a talent's
 * Index is meant to match its position, because the exchange request names talents by position.
 * ReadTalents and CreateTalents fill the slots, and ApplyTalents adds their effects to the hero's
 * attributes.
 */
namespace GameClient;

public partial class HeroInfo
{
    public enum ResetTalentState
    {
        NoNeed,
        NoGem,
        CanReset,
    }

    public const int TalentSlots = 3;
    public const int discardTalentAmountLimit = 5;

    /// <summary>The cap on a talent that the server gives as a bare level.</summary>
    const int MaxBareTalentLevel = 5;

    public readonly List<TalentInfo> Talents = [];

    /// <summary>The talents that resets have put aside. Null until <see cref="GetDiscardedTalents"/> has fetched them.</summary>
    public List<TalentInfo>? DiscardedTalents;

    public int ResetTalentGemCost => Client.System.GetMiscValue<int>("Hero.ResetTalentGemCost");

    /// <summary>
    /// TrueForAll is true for an empty list, so a hero without talents counts as maxed.
    /// </summary>
    public bool IsTalentAllMax() => Talents.TrueForAll(talent => talent.GetUpgradeState() == TalentUpgradeState.MaxLevel);

    public static void BuyTalentLock(int amount, Action<bool>? onDone) => Client.DataPack.Request("Hero", "BuyLock", [amount], reply =>
    {
        var locks = Client.Me.TalentLock;
        // Read before SetAmount, since the event reports the old and the new amount.
        var before = locks.Amount;
        locks.SetAmount(reply[0].AsInt(), null);
        Client.Me.Gem.SetAmount(reply[1].AsInt(), null);
        Client.EventMgr.SendEvent(EventEnum.Hero_BuyTalentLock, before, locks.Amount);
    }, onDone);

    /// <summary>Grinds soul stones into powder.</summary>
    public void GetSophia(List<ItemAmount> listCost, Action<bool>? onDone)
    {
        if (listCost.Count == 0)
        {
            onDone?.Invoke(false);
            return;
        }
        Client.DataPack.Request("Hero", "GetSophia", [JArray.From(listCost, stones => stones.ToArray())], reply =>
        {
            var powder = Client.Me.CommonSoulStuff;
            var before = powder.Amount;
            powder.SetAmount(reply[0].AsInt(), null);
            Client.Bag.ApplyItemAmount(reply[1].GetArray(), null);
            Client.EventMgr.SendEvent(EventEnum.Hero_GetSophia, before, powder.Amount);
        }, onDone);
    }

    /// <summary>Replaces the talents that are not locked with new ones.</summary>
    /// <param name="ids">The indexes of the locked talents.</param>
    public void ResetTalent(int[] ids, Action<bool>? onDone)
    {
        // With every slot locked there is nothing to replace, so it reports failure without a
        // request.
        if (ids.Length >= TalentSlots)
        {
            onDone?.Invoke(false);
            return;
        }
        Client.DataPack.Request("Hero", "ResetTalent", [Data.ID, new JArray(ids)], reply =>
        {
            var powder = Client.Me.CommonSoulStuff;
            var before = powder.Amount;
            Client.Me.TalentLock.SetAmount(reply[0].AsInt(), null);
            powder.SetAmount(reply[1].AsInt(), null);

            var fresh = new List<TalentInfo>();
            // The reply lists the new talents for the unlocked slots in ascending order. With ids
            // [1], slots 0 and 2 take entries 0 and 1. Each entry holds a talent ID and a rating,
            // and the talent starts at level 1.
            foreach (var (index, rolled) in Enumerable.Range(0, TalentSlots).Except(ids).Zip(reply[2].AsArray()))
            {
                var talent = new TalentInfo(this, rolled[0].AsInt(), rolled[1].AsInt(), index).AtLevel(1);
                ReplaceTalent(index, talent);
                fresh.Add(talent);
            }

            // The server has put the old talents aside, so positions in the fetched list no longer hold.
            DiscardedTalents = null;
            CalcProperty();
            Client.EventMgr.SendEvent(EventEnum.Hero_ResetTalent, fresh, Data.ID, Data.ID, ids.Length, before - powder.Amount);
        }, onDone);
    }

    /// <summary>
    /// NoNeed is tested first, so a hero with no powder in its talents gets it even when gems are
    /// short.
    /// </summary>
    public ResetTalentState GetResetTalentState() =>
        Rank.CurrentUsedSoulStone == 0 ? ResetTalentState.NoNeed
        : Client.Me.Gem.Amount < ResetTalentGemCost ? ResetTalentState.NoGem
        : ResetTalentState.CanReset;

    /// <summary>Returns every talent to level 0, for gems.</summary>
    public void ResetTalent(Action<bool>? onDone)
    {
        if (GetResetTalentState() != ResetTalentState.CanReset)
        {
            onDone?.Invoke(false);
            return;
        }
        Client.DataPack.Request("Hero", "ResetTalent", [Data.ID], reply =>
        {
            foreach (var talent in Talents)
                talent.SetLevel(0);
            Client.Me.Gem.SetAmount(reply[0].AsInt(), null);
            Data.Data.SoulStone?.SetAmount(reply[1].AsInt(), null);
        }, onDone);
    }

    public void GetDiscardedTalents(Action<bool>? onDone)
    {
        // A list already fetched is reused and onDone runs at once. Setting DiscardedTalents to
        // null, as a reset does, forces a new request.
        if (DiscardedTalents != null)
        {
            onDone?.Invoke(true);
            return;
        }
        Client.DataPack.Request("Hero", "GetDiscardedTalents", [Data.ID], reply =>
        {
            DiscardedTalents = new(discardTalentAmountLimit);
            foreach (var entry in reply[0].AsArray())
                DiscardedTalents.Add(ReadTalent(entry, DiscardedTalents.Count));
        }, onDone);
    }

    /// <summary>The powder that <see cref="ExchangeTalents"/> costs; a negative amount is returned to the player.</summary>
    public int GetExchangeNeedPowdr(int discardedIndex, int nowIndex)
    {
        var discarded = DiscardedTalents![discardedIndex];
        // With a total of 1000 for the discarded talent, a reset cost of 200 and returns of 600
        // and 500, the price is 1000 + 200 - 600 - 500 = 100. Had the talent in use returned 900,
        // the result would be -200, a refund.
        return discarded.LevelData.Total + Client.Talent.ResetCostPowderAmount - Talents[nowIndex].ResetReturnPowder - discarded.ResetReturnPowder;
    }

    public void ExchangeTalents(int discardedIndex, int nowIndex, Action<bool>? onDone) =>
        Client.DataPack.Request("Hero", "ExchangeTalent", [Data.ID, discardedIndex, nowIndex], reply =>
        {
            Client.Me.CommonSoulStuff.SetAmount(reply[0].AsInt(), null);
            // Saved before ReplaceTalent overwrites the slot. Both talents swap their Index along
            // with their place, so a later exchange sends the right positions.
            var old = Talents[nowIndex];
            ReplaceTalent(nowIndex, DiscardedTalents![discardedIndex]);
            old.Index = discardedIndex;
            DiscardedTalents[discardedIndex] = old;
            CalcProperty();
        }, onDone);

    /// <summary>The new talent takes over the slot and its red dot.</summary>
    void ReplaceTalent(int index, TalentInfo talent)
    {
        // The flag is read before the outgoing talent's is cleared; otherwise the new one would
        // always get false.
        var tracked = Talents[index].NotifyEnabled;
        Talents[index].NotifyEnabled = false;
        Talents[index] = talent;
        talent.Index = index;
        talent.NotifyEnabled = tracked;
    }

    /// <summary>
    /// Expects an empty list: Talents.Count supplies the next index, and nothing is cleared here.
    /// </summary>
    void CreateTalents()
    {
        foreach (var talent in Data.Data.Talents)
            Talents.Add(new TalentInfo(this, talent, 1, Talents.Count).AtLevel(1));
    }

    void ReadTalents(JArray? entries)
    {
        Talents.Clear();
        // For null entries the comparison is false, which leaves the list empty.
        for (var i = 0; i < entries?.Count; i++)
            Talents.Add(ReadTalent(entries[i], i));
    }

    /// <summary>
    /// Accepts an object with named fields, an array of ID, level and rating, or a bare level. The
    /// array [12, 3, 2] gives talent 12 at level 3 with rating 2, and a missing level or rating
    /// counts as 0. A bare 7 takes the talent from the hero's own row, at rating 0 and level 5
    /// because of the cap. Anything else becomes NullTalent.
    /// </summary>
    TalentInfo ReadTalent(JToken entry, int index) => entry switch
    {
        JObject => new TalentInfo(this, entry["TalentID"].AsInt(), entry["Rating"].AsInt(), index).AtLevel(entry["Level"].AsInt()),
        JArray => new TalentInfo(this, entry[0].AsInt(), entry.Count > 2 ? entry[2].OptInt(0) : 0, index)
            .AtLevel(entry.Count > 1 ? entry[1].OptInt(0) : 0),
        { IsNumber: true } when index < Data.Data.Talents.Count =>
            new TalentInfo(this, Data.Data.Talents[index], 0, index).AtLevel(Math.Min(entry.AsInt(), MaxBareTalentLevel)),
        _ => new(this, Client.Talent.NullTalent, 0, 0),
    };

    /// <summary>
    /// Adds to PlusAttr and PlusBuff, so a second run without resetting them would count the
    /// talents twice. Percentages are taken from the base values and do not compound: with base
    /// life 1000, talents of 10 and 5 percent add 150.
    /// </summary>
    void ApplyTalents()
    {
        foreach (var talent in Talents)
        {
            if (!talent.Unlocked)
                continue;
            PlusAttr = PlusAttr + BaseAttr * talent.PercentAttr / 100 + talent.BaseAttr;
            PlusBuff = PlusBuff + BaseBuff * talent.PercentBuff / 100 + talent.BaseBuff;
        }
    }
}
