namespace GameUI;

/// <summary>The tab of a tier or an area.</summary>
public sealed class MineSelectTag : Component, IPointerClick
{
    /// <summary>The board opens on this tab, unless the player's level chooses another.</summary>
    public bool IsOn;
    public SceneObject Select;
    public SceneObject goUnselected;
    /// <summary>The number of the page.</summary>
    public int tagIndex;

    public void ShowSelectTag(bool isSelect)
    {
        Select.Active = isSelect;
        goUnselected.Active = !isSelect;
    }

    public void OnPointerClick(PointerEvent e) => Object.GetAbove<MinePageController>()!.SelectItem(this);
}
