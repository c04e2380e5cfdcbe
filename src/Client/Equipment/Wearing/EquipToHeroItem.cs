/*
 * Fills a row from a HeroInfo, then passes itself to the dialog's Bind, which sets the button's
 * label and action.
 */
namespace GameUI;

/// <summary>A row of <see cref="EquipToHeroDialog"/>: a hero with all that it wears.</summary>
public sealed class EquipToHeroItem : BaseLoopListItem
{
    public CommonEquipIcon[] slots = [];
    public Text txtName;
    public Text txtBattlePower;
    public Text txtLevel;
    public Text txtButton;
    public CommonHeroIconBase heroIcon;
    public Action<HeroInfo>? OnClick;

    public HeroInfo? Info { get; private set; }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        // Anything but a HeroInfo makes Info null, and SetItemData then leaves the row's previous
        // content as it was.
        Info = obj as HeroInfo;
        SetItemData();
    }

    public void SetItemData()
    {
        if (Info == null)
            return;
        Object.Name = $"{Info.Data.ID}";
        heroIcon.SetData(Info);
        // A rating of 3 adds "+3" to the name; below 1 nothing is added.
        txtName.Value = Info.Data.NameColored + (Info.Rating >= 1 ? $"+{(int)Info.Rating}" : "");
        txtBattlePower.Value = Colored.DarkRed($"{Info.BattlePoint:#,0}");
        txtLevel.Value = $"Lv.{(int)Info.Level}";
        // Icons are matched by slot index, so slots needs at least as many entries as Equips. An
        // empty slot hides its icon.
        for (var slot = 0; slot < Info.Equips.Length; slot++)
        {
            slots[slot].Object.Active = Info.HasEquipIndex(slot);
            slots[slot].SetItemIconData(Info.Equips[slot]);
        }
        // Info must be set by now, because Bind compares it with the piece's wearer.
        Object.GetAbove<EquipToHeroDialog>(hidden: true)!.Bind(this);
    }

    public void OnBtnClick() => OnClick?.Invoke(Info!);
}
