namespace GameUI;

/// <summary>A row of the artifact board.</summary>
public sealed class ArtifactRankingItem : BaseRankingItem
{
    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        var data = (ArtifactBattlePowerLeaderInfo)obj!;
        SetItemData(data, data.Ranking);
        // TODO(artifacts): show data.Artifact in a CommonArtifactIcon named ArtifactIcon at the right end of the row
    }
}
