/*
 * Works out a feeding locally and then asks the server to carry it out. AddMat and RemoveMat
 * change MatList and recompute NowLevel from the whole total, and TotalGold follows from that
 * preview; the target stays untouched until a reply arrives. Intensify checks the state, sends the
 * food, copies the server's numbers to the target and the preview, removes what was eaten and
 * empties the list.
 */
namespace GameClient;

/// <summary>One feeding of an artifact: the chosen food, the experience it would reach and the gold it costs.</summary>
public class ArtifactIntensifier
{
    readonly ArtifactInfo target;

    /// <summary>The preview. It stops at the end of the target's level.</summary>
    public readonly ArtifactLevel NowLevel = new();
    public readonly List<ArtifactInfo> MatList = [];

    public ArtifactIntensifier(ArtifactInfo info)
    {
        target = info;
        NowLevel.SetValue(info.Level);
    }

    /// <summary>Only the experience that the target really gains costs gold.</summary>
    public int TotalGold => (NowLevel.Exp - target.Level.Exp) * Client.System.GetMiscValue<int>("Artifact.GoldConvert");

    /// <summary>The target's experience with all the food, beyond the end of its level too.</summary>
    public int GetTotalExp() => target.Level.Exp + MatList.Sum(mat => mat.ExpConvert);

    /// <summary>
    /// AlreadyMaxLevel stands for a full bar, even where a breach would open another level.
    /// </summary>
    public ArtifactIntensifyState GetInitState() =>
        target.Data.IsMat ? ArtifactIntensifyState.TargetIsMat
        : target.Level.IsMaxExp ? ArtifactIntensifyState.AlreadyMaxLevel
        : ArtifactIntensifyState.OK;

    public ArtifactIntensifyState GetIntensifyState() =>
        GetInitState() is not ArtifactIntensifyState.OK and var refusal ? refusal
        : MatList.Count == 0 ? ArtifactIntensifyState.NoMat
        : Client.Me.Gold.NowValue < TotalGold ? ArtifactIntensifyState.NoGold
        : ArtifactIntensifyState.OK;

    public ArtifactIntensifyState AddMat(ArtifactInfo mat)
    {
        // Tested on the preview before the food is added, so the last piece may overshoot the
        // level but nothing can follow it.
        if (NowLevel.IsMaxExp)
            return ArtifactIntensifyState.ExpFull;
        if (MatList.Contains(mat))
            return ArtifactIntensifyState.MatAlreadyUse;
        // Compares kind and index instead of references, so a second object for the same artifact
        // is refused too.
        if (mat.Data == target.Data && mat.Index == target.Index)
            return ArtifactIntensifyState.MatCanNotUse;
        MatList.Add(mat);
        // With 900 of 1,000 experience and food worth 60 and 300, the total is 1,260, the preview
        // stops at 1,000 and gold is due for 100.
        NowLevel.SetExp(GetTotalExp());
        return ArtifactIntensifyState.OK;
    }

    public ArtifactIntensifyState RemoveMat(ArtifactInfo mat)
    {
        if (!MatList.Remove(mat))
            return ArtifactIntensifyState.MatNotUsed;
        // Starts again from the full total, because the preview may have been cut off. Taking the
        // 300 out of that example gives 960, while subtracting it from the capped 1,000 would give
        // 700.
        NowLevel.SetExp(GetTotalExp());
        return ArtifactIntensifyState.OK;
    }

    public void Intensify(Action<ArtifactIntensifyState>? onDone)
    {
        if (GetIntensifyState() is not ArtifactIntensifyState.OK and var refusal)
        {
            onDone?.Invoke(refusal);
            return;
        }
        // A copy, so that exactly the food that was sent is removed, even if MatList changes
        // before the reply.
        var eaten = MatList.ToList();
        JArray food = [.. eaten.Select(mat => new JArray { mat.Data.ID, mat.Index })];
        Client.DataPack.Request("Artifact", "Intensify", [target.Data.ID, target.Index, food], reply =>
        {
            var before = target.Level.Level;
            target.Level.SetValue(reply[0].AsInt(), reply[1].AsInt());
            NowLevel.SetValue(target.Level);
            Client.Me.Gold.SetValue(reply[2].AsLong(), reply[3].AsLong());
            eaten.ForEach(mat => mat.Remove());
            MatList.Clear();
            // The event reports a change of level, so a feeding that only fills the bar sends
            // none.
            if (target.Level.Level != before)
                Client.EventMgr.SendEvent(EventEnum.Artifact_Intensify, target.Data.ID, target.Index, before, target.Level.Level);
        }, success => onDone?.Invoke(success ? ArtifactIntensifyState.OK : ArtifactIntensifyState.Fail));
    }
}
