namespace GameUI;

/// <summary>Fills a drop-down list with levels.</summary>
public sealed class GalleryChoices : Component
{
    public DropDownList List;

    protected override void OnStarted() => List.SetItemData([null, 10, 20, 30, 40, 50, 60]);
}
