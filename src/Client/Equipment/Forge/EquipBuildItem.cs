/*
 * Draws one recipe cell and passes a tap to BuildPage.SetData, whose cost refresh redraws the list
 * and so moves the highlight.
 */
namespace GameUI;

/// <summary>A recipe in the list of <see cref="BuildPage"/>. A tap chooses it.</summary>
public sealed class EquipBuildItem : ListCell<EquipBuildData>, IPointerClick
{
    public SceneObject goSelected;
    public Image imgIcon;
    public Text txtName;
    public Text txtLevel;
    public CommonRedPoint commonRedPoint;

    public EquipBuildData data => info;

    public override void RefreshData()
    {
        Object.Name = $"{data.ID}";
        imgIcon.Sprite = AtlasManager.GetSprite(data.Icon);
        commonRedPoint.SetData(data.NotifyMark);
        txtName.Value = data.Name;
        txtLevel.Value = $"{data.Level}";
        // Compares references, so the highlight relies on the list and the page sharing the same
        // recipe object; without a page nothing is highlighted.
        goSelected.Active = BuildPage.instance && BuildPage.instance.data == data;
    }

    public void OnPointerClick(PointerEvent e) => BuildPage.instance!.SetData(data);
}
