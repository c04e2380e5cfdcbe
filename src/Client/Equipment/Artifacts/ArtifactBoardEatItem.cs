/*
 * Toggles one artifact as food. The cell keeps no selection of its own: a tap goes to the open
 * dialog, which changes its intensifier, and the mark is then read back from MatList. It therefore
 * needs a dialog instance whose intensifier is set.
 */
namespace GameUI;

/// <summary>An artifact that can be chosen as food in the <see cref="ArtifactIntensifierDialog"/>.</summary>
public sealed class ArtifactBoardEatItem : ListCell<ArtifactInfo?>, IPointerClick
{
    public CommonArtifactIcon Icon;
    public SceneObject goSelected;

    static ArtifactIntensifierDialog Dialog => ArtifactIntensifierDialog.instance!;

    public override void RefreshData()
    {
        Icon.SetData(info);
        EnableSelected();
    }

    public bool IsUsing() => info != null && Dialog.intensifier.MatList.Contains(info);
    public void EnableSelected() => goSelected.Active = IsUsing();

    public void OnPointerClick(PointerEvent e)
    {
        // A full preview blocks only adding, so chosen food can still be taken out.
        // CanAddThisArtifact shows its own tip when it refuses.
        if (IsUsing())
            Dialog.RemoveArtifact(info!);
        else if (info != null && Dialog.CanAddThisArtifact(info))
            Dialog.AddArtifact(info);
        EnableSelected();
    }
}
