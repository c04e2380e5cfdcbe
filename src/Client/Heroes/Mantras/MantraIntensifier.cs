/*
 * Adds potions to a running experience total and shows the outcome on a copy of the mantra, so the
 * real mantra keeps its level and experience while the player chooses. AddMat and RemoveMat check
 * whether a step is allowed and leave the change to Select, which moves the unit, the copy and the
 * price together. Intensify sends the selection, and its reply sets the real mantra, brings the
 * copy level with it and empties the selection.
 */
namespace GameClient;

/// <summary>The potions selected for one mantra. Their effect is tried on a copy until <see cref="Intensify"/> spends them.</summary>
public class MantraIntensifier(MantraInfo target)
{
    /// <summary>The selected units by item id.</summary>
    readonly OrderedDictionary<int, int> usedMat = [];
    int totalExp = target.Level.Exp;

    /// <summary>The mantra as the selection would leave it.</summary>
    public readonly MantraInfo NowInfo = new(target.Hero, target.Data, target.Level, target.Level.Exp);

    public int TotalGem { get; private set; }

    /// <summary>How many kinds of potion are selected.</summary>
    public int UsedMatCount => usedMat.Values.Count(amount => amount > 0);

    /// <summary>The selection doesn't reach the next level.</summary>
    public bool IsMatNotEnough => target.Level.Level >= NowInfo.Level.Level;

    public MantraIntensifyState GetInitState() =>
        !target.Hero.IsUnlocked ? MantraIntensifyState.Locked
        : target.Level.IsMaxLevel ? MantraIntensifyState.AlreadyMaxLevel
        : MantraIntensifyState.OK;

    /// <summary>
    /// The first check that fails decides the answer, so a locked hero is reported before missing
    /// potions, and missing potions before missing gems.
    /// </summary>
    public MantraIntensifyState GetIntensifyState() =>
        GetInitState() is var state and not MantraIntensifyState.OK ? state
        : UsedMatCount == 0 ? MantraIntensifyState.MatNotUsed
        : Client.Me.Gem.Amount < TotalGem ? MantraIntensifyState.NoGem
        : MantraIntensifyState.OK;

    public int GetGemCost()
    {
        var cost = 0;
        // Each level left behind adds its own row's price: going from level 2 to 4 adds rows 2 and
        // 3. Without a level gained the cost is 0.
        for (int level = target.Level; level < NowInfo.Level; level++)
            cost += Client.Mantra.GetLevelData(level)!.GemCost;
        return cost;
    }

    public MantraIntensifyState AddMat(MantraIntensifierMat mat) =>
        GetInitState() is var state and not MantraIntensifyState.OK ? state
        : NowInfo.Level.NowLevelExp >= NowInfo.Level.NowLevelMaxExp ? MantraIntensifyState.ExpFull
        : mat.Amount < 1 ? MantraIntensifyState.MatUsedOut
        : Select(mat, 1);

    public MantraIntensifyState RemoveMat(MantraIntensifierMat mat) => mat.UsedAmount == 0 ? MantraIntensifyState.MatNotUsed : Select(mat, -1);

    MantraIntensifyState Select(MantraIntensifierMat mat, int units)
    {
        // UsedAmount is derived from Amount, so this must come before the count is stored.
        mat.Amount -= units;
        // A kind that is taken back fully stays here with 0, which is why readers filter for
        // amounts above 0.
        usedMat[mat.Data.ID] = mat.UsedAmount;
        totalExp += units * mat.AddExp;
        NowInfo.Level.SetExp(totalExp);
        TotalGem = GetGemCost();
        return MantraIntensifyState.OK;
    }

    /// <param name="onDone">Gets whether the request succeeded and whether the level rose.</param>
    public void Intensify(Action<bool, bool>? onDone)
    {
        if (GetIntensifyState() != MantraIntensifyState.OK)
        {
            onDone?.Invoke(false, false);
            return;
        }
        var heroID = target.Hero.Data.ID;
        // Kept before the request, because the reply changes the target's level.
        var oldLevel = target.Level.Level;
        var potions = JArray.From(usedMat.Where(mat => mat.Value > 0), mat => new JArray { mat.Key, mat.Value });
        Client.DataPack.Request("Hero", "MantraIntensify", [heroID, target.Data.ID, potions], reply =>
        {
            target.Level.SetExp(reply[0].AsInt());
            NowInfo.Level.SetValue(target.Level);
            Client.Me.Gem.SetAmount(reply[1].AsInt(), null);
            Client.Bag.ApplyItemAmount(reply[2].GetArray(), null);
            usedMat.Clear();
            totalExp = target.Level.Exp;
            TotalGem = 0;
            if (target.Level.Level != oldLevel)
                Client.EventMgr.SendEvent(EventEnum.Hero_UpgradeMantra, heroID, target.Data.ID, oldLevel, target.Level.Level);
        }, success => onDone?.Invoke(success, oldLevel < target.Level.Level));
    }
}
