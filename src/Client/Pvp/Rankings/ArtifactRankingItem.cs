/*
 * Fills a board row from its record, adding the artifact's icon to what the base row shows.
 */
namespace GameUI;

/// <summary>A row of the artifact board.</summary>
public sealed class ArtifactRankingItem : RankingRow<ArtifactBattlePowerLeaderInfo>
{
    public CommonArtifactIcon ArtifactIcon;

    public override void RefreshData()
    {
        SetItemData(data, data.Ranking);
        // A player without an artifact gets no icon.
        ArtifactIcon.Object.Active = data.Artifact != null;
        ArtifactIcon.SetData(data.Artifact);
    }
}
