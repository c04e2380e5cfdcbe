namespace GameUI;

/// <summary>An artifact in the strip of the <see cref="ArtifactBoard"/>.</summary>
public sealed class ArtifactBoardSelectItem : ListCell<ArtifactInfo?>, IPointerClick
{
    public CommonArtifactIcon Icon;
    public SceneObject goActive;

    public override void RefreshData()
    {
        goActive.Active = info is { IsMain: true };
        Icon.SetData(info);
    }

    public void OnPointerClick(PointerEvent e) => ArtifactBoard.instance!.UpdateInfo(info);
}
