namespace GameUI;

/// <summary>Lists a hero's skills above the fragments that the player holds for them.</summary>
public sealed class SkillListDialog : DialogUI<SkillListDialog>
{
    const int GeneralFragment = 8020000;
    const string FragmentPrefix = "80180";

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_SkillList, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Character/SkillListDialog"]);

    public LoopListContent LpContent;

    /// <summary>One icon and one amount for each fragment slot. The icon's parent is the slot.</summary>
    public List<Image> imgSkillFragmentIcons = [];
    public List<Text> txtSkillFramentAmounts = [];

    HeroInfo heroInfo;

    public static void Show(HeroInfo hero) => UI.Dialog.ShowUI<SkillListDialog>(ThisInfo, dialog => dialog.heroInfo = hero);

    public override void SetData()
    {
        LpContent.setData(heroInfo.Skills);
        ShowFragments();
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        RefreshInfo();
    }

    public void RefreshInfo()
    {
        LpContent.RefreshItemData();
        ShowFragments();
    }

    void ShowFragments()
    {
        var fragments = heroInfo.Data.Data.Skills.Select(FragmentOf).Append(Client.Item[GeneralFragment]).OfType<ItemData>().ToList();
        foreach (var (slot, icon) in imgSkillFragmentIcons.Index())
        {
            var fragment = fragments.ElementAtOrDefault(slot);
            icon.Place.Parent!.Object.Active = fragment != null;
            if (fragment == null)
                continue;
            icon.Sprite = AtlasManager.GetSprite(fragment.Icon.Content);
            txtSkillFramentAmounts[slot].Value = $"x{fragment.NowAmount:#,0}";
        }
    }

    /// <summary>The id of a skill's fragment is the skill's id with another beginning.</summary>
    static ItemData? FragmentOf(SkillData skill) =>
        $"{skill.ID}" is [_, _, .. var rest] && int.TryParse(FragmentPrefix + rest, out var id) ? Client.Item[id] : null;
}
