namespace GameUI;

/// <summary>An artifact in the strip of the <see cref="ArtifactBoard"/>.</summary>
public sealed class ArtifactBoardSelectItem : BaseLoopListItem, IPointerClick
{
    public CommonArtifactIcon Icon;
    public SceneObject goActive;

    public ArtifactInfo? info { get; private set; }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        info = obj as ArtifactInfo;
        RefreshData();
    }

    public override void RefreshData()
    {
        goActive.Active = info is { IsMain: true };
        Icon.SetData(info);
    }

    public void OnPointerClick(PointerEvent e) => ArtifactBoard.instance!.UpdateInfo(info);
}
