/*
 * Covers how an owned artifact changes through breaches, talent rerolls and talent exchanges.
 * Breach and ResetSkill first consult a status method and report failure without a request unless
 * it says OK. The outcome comes from the server: the reply handlers copy levels, talents and
 * remaining currency from it, and those that change the artifact then send an event. GetReuseSkill
 * and ExchangeTalents check nothing beforehand, and both replace DiscardedTalents.
 */
namespace GameClient;

public partial class ArtifactInfo
{
    /// <summary>Null until <see cref="GetReuseSkill"/> has fetched them.</summary>
    public List<DiscardArtifactData>? DiscardedTalents { get; private set; }

    public int BreachMatAmount => Level.Data.MatAmount;
    public bool CanBreach => GetBreachStatus() == ArtifactBreachStatus.OK;

    /// <summary>The gold for one rerolled slot.</summary>
    public int ResetSkillCost => Data.Grade.ResetCostGold;

    /// <summary>In percent; the sum may exceed 100.</summary>
    public int BreachRate(List<ItemData>? breachTicket) =>
        Level.Data.UpRate + (breachTicket?.Where(item => item.ItemType == ItemType.ArtifactBreachTicket).Sum(item => item.ItemParam) ?? 0);

    /// <summary>
    /// The order decides which reason is reported: an artifact with an unfilled bar and too little
    /// material gives ExpNotFull, not NoMat.
    /// </summary>
    public ArtifactBreachStatus GetBreachStatus() =>
        Data.IsMat ? ArtifactBreachStatus.IsMat
        : !Level.IsMaxExp ? ArtifactBreachStatus.ExpNotFull
        : Client.Artifact.ArtifactBreachMat.Amount < BreachMatAmount ? ArtifactBreachStatus.NoMat
        : ArtifactBreachStatus.OK;

    /// <param name="breachTicket">One entry for each ticket to spend.</param>
    /// <param name="onDone">Whether the request succeeded, and whether the breach did.</param>
    public void Breach(List<ItemData> breachTicket, Action<bool, bool>? onDone)
    {
        if (!CanBreach)
        {
            onDone?.Invoke(false, false);
            return;
        }
        // Set while the reply is handled and read in the last callback. Without a reply it stays
        // false, so onDone gets (false, false).
        var breached = false;
        JArray tickets = [.. breachTicket.Select(ticket => ticket.ID)];
        Client.DataPack.Request("Artifact", "Breach", [Data.ID, Index, tickets], reply =>
        {
            breached = reply[0].AsBool();
            // Runs for a failed breach too, since the reply carries the level and experience in
            // either case. The main skill keeps its ID and is rebuilt for the level.
            SetLevel(reply[1].AsInt(), reply[2].AsInt(), MainSkill.Data.ID);
            Client.Artifact.ArtifactBreachMat.SetAmount(reply[3].AsInt(), null);
            Client.Bag.ApplyItemAmount(reply[4].GetArray(), null);
            Client.EventMgr.SendEvent(EventEnum.Artifact_Breach, Data.ID, Index, breached, Level.Level);
        }, success => onDone?.Invoke(success, breached));
    }

    /// <summary>The number of slots that a reroll would change.</summary>
    public int GetResetCount(int[] lockIndex) => Enumerable.Range(0, SKILL_COUNT).Count(slot => IsSkillUnlock(slot) && !lockIndex.Contains(slot));

    /// <summary>
    /// With three open slots, one of them locked, two would be rerolled; at 500 gold a slot that
    /// takes 1,000 gold and one talent lock. Gold is tested before locks, so a player short of both
    /// sees NoGold.
    /// </summary>
    public ArtifactResetSkillStatus GetResetSkillStatus(int[] lockIndex) =>
        Data.IsMat ? ArtifactResetSkillStatus.IsMat
        : GetResetCount(lockIndex) == 0 ? ArtifactResetSkillStatus.AllLocked
        : Client.Me.Gold.NowValue < GetResetCount(lockIndex) * ResetSkillCost ? ArtifactResetSkillStatus.NoGold
        : Client.Me.TalentLock.Amount < lockIndex.Length ? ArtifactResetSkillStatus.NoLock
        : ArtifactResetSkillStatus.OK;

    /// <param name="lockIndex">The slots that keep their talents; each costs a talent lock.</param>
    public void ResetSkill(int[] lockIndex, Action<bool>? onDone)
    {
        if (GetResetSkillStatus(lockIndex) != ArtifactResetSkillStatus.OK)
        {
            onDone?.Invoke(false);
            return;
        }
        JArray locked = [.. lockIndex];
        Client.DataPack.Request("Artifact", "ResetSkill", [Data.ID, Index, locked], reply =>
        {
            LoadSkill(reply[0].AsArray());
            Client.Me.Gold.SetValue(reply[1].AsLong(), reply[2].AsLong());
            Client.Me.TalentLock.SetAmount(reply[3].AsInt(), null);
            Client.EventMgr.SendEvent(EventEnum.Artifact_ResetSkill, Data.ID, Index, lockIndex);
        }, onDone);
    }

    /// <summary>Slots beyond the list keep their talents.</summary>
    public void LoadSkill(JArray list)
    {
        // The smaller bound also cuts a list that is longer than the slots, which would otherwise
        // write past the end of Skills.
        for (var slot = 0; slot < Math.Min(list.Count, SKILL_COUNT); slot++)
            Skills[slot] = TalentOf(list[slot]);
    }

    public void GetReuseSkill(Action<bool>? onDone) =>
        Client.DataPack.Request("Artifact", "GetReuseSkill", [Data.ID, Index], reply => LoadDiscarded(reply[0].AsArray()), onDone);

    /// <summary>
    /// The request and the event both name the artifact's own slot before the discarded talent, the
    /// reverse of the parameters here. The reply brings both lists anew, so neither is swapped
    /// locally.
    /// </summary>
    public void ExchangeTalents(int discardedIndex, int nowIndex, Action<bool>? onDone) =>
        Client.DataPack.Request("Artifact", "ExchangeSkill", [Data.ID, Index, nowIndex, discardedIndex], reply =>
        {
            LoadSkill(reply[0].AsArray());
            LoadDiscarded(reply[1].AsArray());
            Client.Me.Gem.SetAmount(reply[2].AsInt(), null);
            Client.EventMgr.SendEvent(EventEnum.Artifact_ExchangeSkill, Data.ID, Index, nowIndex, discardedIndex);
        }, onDone);

    /// <summary>
    /// Each index is the talent's place in the list just received, so indexes from an earlier list
    /// must not be kept after a reload.
    /// </summary>
    void LoadDiscarded(JArray ids) => DiscardedTalents = [.. ids.ToList(TalentOf).Select((talent, index) => new DiscardArtifactData(index, talent))];

    /// <summary>
    /// An ID that the table lacks gives null, which LoadSkill stores as an empty slot.
    /// </summary>
    static ArtifactSkillData? TalentOf(JToken id) => Client.Artifact.Skills.GetValueOrDefault(id.OptInt(-1));
}
