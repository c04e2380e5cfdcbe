/*
 * Fills one row of the combo list. The list hands in an object through OnSetItemData, which hides
 * the row if that is not a combo, and RefreshData then draws the stored combo.
 */
namespace GameUI;

/// <summary>One combo: its name, its effect and the heroes that it needs.</summary>
public sealed class HeroComboSkillItem : BaseLoopListItem
{
    public Text txtName;
    public Text txtEffect;
    public Image imgComboType;
    public HeroComboSkillIconItem[] heroItems = [];

    ComboSkillData? data;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        data = obj as ComboSkillData;
        Object.Active = data != null;
        RefreshData();
    }

    public override void RefreshData()
    {
        if (data == null)
            return;
        Object.Name = $"{data.Skill.ID}";
        var heroes = data.GetHeroDatas();
        // Icons beyond the number of heroes get null and hide themselves: with three heroes, the
        // fourth icon and later ones disappear.
        foreach (var (i, icon) in heroItems.Index())
            icon.SetData(heroes.ElementAtOrDefault(i));
        txtName.Value = data.Skill.Name;
        txtEffect.Value = data.GetDescription();
        imgComboType.Sprite = AtlasManager.GetSprite(data.Type == ComboSkillType.Own ? "Text_Own" : "Text_InTeam");
    }
}
