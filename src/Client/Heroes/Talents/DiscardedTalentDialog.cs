/*
 * Shows two lists, talents in use and discarded ones, and remembers one pick from each. Both Show
 * overloads store the owner, a hero or an artifact, and SetContents turns its talents into lists
 * for Fill. The list cells report their toggles through Ins, and BtnExchange hands the two picks
 * to ExchangeTalentNoticeDialog. ResumeUI fills the lists again, which drops picks that an
 * exchange has moved.
 */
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
    ArtifactInfo? artifactInfo;
    IList discardedList;

    /// <summary>A hero's <see cref="TalentInfo"/> or an artifact's <see cref="DiscardArtifactData"/>.</summary>
    object? selectedUsingInfo;
    object? selectedDiscardedInfo;

    /// <summary>Call <see cref="HeroInfo.GetDiscardedTalents"/> first.</summary>
    public static void Show(HeroInfo hero) => Show(hero, null);

    /// <summary>Call <see cref="ArtifactInfo.GetReuseSkill"/> first.</summary>
    public static void Show(ArtifactInfo artifact) => Show(null, artifact);

    static void Show(HeroInfo? hero, ArtifactInfo? artifact) => UI.Dialog.ShowUI<DiscardedTalentDialog>(ThisInfo, dialog =>
    {
        // Both fields are assigned, one of them with null, because SetContents tests the hero
        // first and an old hero would hide the artifact.
        dialog.heroInfo = hero;
        dialog.artifactInfo = artifact;
        dialog.SetContents();
    });

    protected override void OnCreated() => Ins = this;

    public override void ResumeUI()
    {
        base.ResumeUI();
        SetContents();
    }

    void SetContents()
    {
        // Artifact entries without data are filtered out, so a position in the shown list can
        // differ from the talent's index. That is why BtnExchange passes the index and not the
        // position.
        if (heroInfo != null)
            Fill(heroInfo.Talents.ToList(), heroInfo.DiscardedTalents?.ToList() ?? []);
        else if (artifactInfo != null)
            Fill(artifactInfo.OpenTalents.ToList(), artifactInfo.DiscardedTalents?.FindAll(talent => talent.data != null) ?? []);
    }

    void Fill(IList inUse, IList discarded)
    {
        // The list and the picks are settled before Refill, because cells ask IsSelected while
        // they are being filled.
        discardedList = discarded;
        selectedUsingInfo = Kept(selectedUsingInfo, inUse);
        selectedDiscardedInfo = Kept(selectedDiscardedInfo, discarded);
        contentUsing.Refill(inUse);
        contentDiscarded.Refill(discarded);
        goEmpty.Active = discarded.Count == 0;
    }

    /// <summary>Finds a picked talent in the new list, unless an exchange has taken it out. Those of artifacts are listed by new objects.</summary>
    static object? Kept(object? picked, IList listed) => listed.Cast<object>().FirstOrDefault(talent =>
        talent == picked || talent is DiscardArtifactData now && picked is DiscardArtifactData old && (now.index, now.data) == (old.index, old.data));

    public bool IsSelected(object talent) => talent == selectedUsingInfo || talent == selectedDiscardedInfo;

    public void AddToExchangeList(object talent)
    {
        // The cell does not say which list it belongs to; membership in discardedList decides
        // which pick it replaces.
        if (discardedList.Contains(talent))
            selectedDiscardedInfo = talent;
        else
            selectedUsingInfo = talent;
    }

    public void RemoveToExchange(object talent)
    {
        // Clears a pick only if it is still this talent, so a cell that switches off after another
        // was picked does not wipe the newer pick.
        if (selectedDiscardedInfo == talent)
            selectedDiscardedInfo = null;
        if (selectedUsingInfo == talent)
            selectedUsingInfo = null;
    }

    public void BtnExchange()
    {
        // A type pattern does not match null, so a missing pick ends in the hint. TalentInfo picks
        // come only from a hero's lists, hence heroInfo is set in that branch, and likewise
        // artifactInfo in the next.
        if ((selectedDiscardedInfo, selectedUsingInfo) is (TalentInfo discarded, TalentInfo inUse))
            ExchangeTalentNoticeDialog.Show(heroInfo!, discarded.Index, inUse.Index);
        else if ((selectedDiscardedInfo, selectedUsingInfo) is (DiscardArtifactData discardedSkill, DiscardArtifactData slot))
            ExchangeTalentNoticeDialog.Show(artifactInfo!, discardedSkill.index, slot.index);
        else
            TextTip.Show("请选择正确的组合置换");
    }
}
