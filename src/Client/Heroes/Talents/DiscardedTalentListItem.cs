/*
 * Draws one talent in a list cell and forwards its toggle to DiscardedTalentDialog, which owns the
 * picks. OnSetItemData stores the talent and SetData fills the cell for either kind;
 * DiscardedTalentDialog.Ins must be set before that.
 */
namespace GameUI;

/// <summary>A talent to pick in one of the two lists of the <see cref="DiscardedTalentDialog"/>.</summary>
public sealed class DiscardedTalentListItem : BaseLoopListItem
{
    public Text labLevel;
    public Text labEffect;
    public ResetTalentNoticeItem talentItem;
    public Toggle togg;

    /// <summary>A hero's <see cref="TalentInfo"/> or an artifact's <see cref="DiscardArtifactData"/>.</summary>
    object talent;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        talent = obj!;
        SetData();
    }

    public void SetData()
    {
        togg.Group = Object.GetAbove<ToggleGroup>(hidden: true);
        // Only hero talents have a level to show. The label is set both ways because a cell can be
        // given another kind of talent later.
        labLevel.Object.Active = talent is TalentInfo;
        if (talent is TalentInfo talentInfo)
        {
            labLevel.Value = talentInfo.Unlocked ? $"Lv.{talentInfo.Level}" : TalentListItem.NotUnlocked;
            labEffect.Value = talentInfo.GetDetail(null);
            talentItem.Show(talentInfo);
        }
        else if (talent is DiscardArtifactData { data: { } skill })
        {
            labEffect.Value = skill.Skill.GetDescription();
            talentItem.Show(skill);
        }
        // The pick is read back from the dialog, since the cell may have shown another talent
        // before.
        togg.SetQuietly(DiscardedTalentDialog.Ins!.IsSelected(talent));
    }

    public void ToggleOn()
    {
        if (togg.On)
            DiscardedTalentDialog.Ins!.AddToExchangeList(talent);
        else
            DiscardedTalentDialog.Ins!.RemoveToExchange(talent);
    }
}
