namespace GameUI;

/// <summary>A row of the artifact board.</summary>
public sealed class ArtifactRankingItem : BaseRankingItem
{
    public CommonArtifactIcon ArtifactIcon;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        var data = (ArtifactBattlePowerLeaderInfo)obj!;
        SetItemData(data, data.Ranking);
        ArtifactIcon.Object.Active = data.Artifact != null;
        ArtifactIcon.SetData(data.Artifact);
    }
}
