namespace GameUI;

/// <summary>A talent to pick in one of the two lists of the <see cref="DiscardedTalentDialog"/>.</summary>
public sealed class DiscardedTalentListItem : BaseLoopListItem
{
    public Text labLevel;
    public Text labEffect;
    public ResetTalentNoticeItem talentItem;
    public Toggle togg;

    TalentInfo? talentInfo;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        talentInfo = obj as TalentInfo;
        // TODO(artifacts): a DiscardArtifactData hides labLevel and shows its skill's description, icon, frame and name
        SetData();
    }

    public void SetData()
    {
        togg.Group = Object.GetAbove<ToggleGroup>(hidden: true);
        if (talentInfo == null)
            return;
        labLevel.Value = talentInfo.Unlocked ? $"Lv.{talentInfo.Level}" : TalentListItem.NotUnlocked;
        labEffect.Value = talentInfo.GetDetail(null);
        SetItemInfo(talentInfo.Data.Icon, talentInfo.LevelData.Frame, talentInfo.Data.Name ?? "");
        togg.SetQuietly(DiscardedTalentDialog.Ins!.IsSelected(talentInfo));
    }

    public void SetItemInfo(SpriteData icon, SpriteData frame, string name) => talentItem.Show(icon, frame, name);

    public void ToggleOn()
    {
        if (talentInfo == null)
            return;
        if (togg.On)
            DiscardedTalentDialog.Ins!.AddToExchangeList(talentInfo);
        else
            DiscardedTalentDialog.Ins!.RemoveToExchange(talentInfo);
    }
}
