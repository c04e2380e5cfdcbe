using System.Collections;

namespace GameUI;

/// <summary>The talents in use beside the discarded ones. The player picks one of each to exchange them.</summary>
public sealed class DiscardedTalentDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_DiscardedTalent, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Character/DiscardedTalentDialog"]);
    public static DiscardedTalentDialog? Ins;

    public LoopListContent contentUsing;
    public LoopListContent contentDiscarded;
    public SceneObject goEmpty;

    HeroInfo? heroInfo;
    TalentInfo? selectedUsingInfo;
    TalentInfo? selectedDiscardedInfo;
    float contentUsingValue;
    float contentDiscardedValue;

    /// <summary>Call <see cref="HeroInfo.GetDiscardedTalents"/> first.</summary>
    public static void Show(HeroInfo hero) => UI.Dialog.ShowUI<DiscardedTalentDialog>(ThisInfo, dialog =>
    {
        dialog.heroInfo = hero;
        dialog.contentUsingValue = dialog.contentDiscardedValue = 0;
        dialog.SetContents();
    });

    // TODO(artifacts): Show(ArtifactInfo), with DiscardArtifactData in SetContents, the selection and BtnExchange

    protected override void OnCreated() => Ins = this;

    public override void ResumeUI()
    {
        base.ResumeUI();
        SetContents();
    }

    void SetContents()
    {
        selectedUsingInfo = selectedDiscardedInfo = null;
        if (heroInfo != null)
            Fill(heroInfo.Talents.ToList(), heroInfo.DiscardedTalents?.ToList() ?? []);
    }

    void Fill(IList inUse, IList discarded)
    {
        contentUsing.setData(inUse, false, () => contentUsing.BarValue = contentUsingValue);
        contentDiscarded.setData(discarded, false, () => contentDiscarded.BarValue = contentDiscardedValue);
        goEmpty.Active = discarded.Count == 0;
    }

    public bool IsSelected(TalentInfo talent) => talent == selectedUsingInfo || talent == selectedDiscardedInfo;

    public void AddToExchangeList(TalentInfo talent)
    {
        if (heroInfo?.DiscardedTalents?.Contains(talent) == true)
            selectedDiscardedInfo = talent;
        else
            selectedUsingInfo = talent;
    }

    public void RemoveToExchange(TalentInfo talent)
    {
        if (selectedDiscardedInfo == talent)
            selectedDiscardedInfo = null;
        if (selectedUsingInfo == talent)
            selectedUsingInfo = null;
    }

    public void BtnExchange()
    {
        contentUsingValue = contentUsing.BarValue;
        contentDiscardedValue = contentDiscarded.BarValue;
        if (heroInfo != null && selectedUsingInfo != null && selectedDiscardedInfo != null)
            ExchangeTalentNoticeDialog.Show(heroInfo, selectedDiscardedInfo.Index, selectedUsingInfo.Index);
        else
            TextTip.Show("请选择正确的组合置换");
    }
}
