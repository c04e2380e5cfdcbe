/*
 * Shows a hero's mantras, one page at a time, and raises the selected buff with soul stones.
 * SetData clears the pages and opens one through OnClickMantra; choosing a buff on a page calls
 * back into Refresh through Instance. Refresh draws everything from the current page and its
 * selected icon, and records the selected buff's id. An upgrade runs from BtnUpgradeBuff through
 * UpgradeBuff to the server and returns to OnBuffUpgraded, which draws again.
 */
namespace GameUI;

/// <summary>A hero's six mantras, each with a page of buffs to raise.</summary>
public sealed class MantraDialog : DialogUI
{
    public const string ITEM_NAME = "UI/Dialog/Mantra/MantraDialog";
    const string PageFolder = "UI/Dialog/Mantra/MantraPages/";

    /// <summary>The alpha of a mantra that is still at level 0.</summary>
    const float LockedAlpha = .2f;

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_Mantra, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]);
    public static MantraDialog? Instance;

    public List<MantraToggleIcon> MantraIcon = [];
    public SceneObject goPagasList;
    public Text txtMantraDescribe;
    public Text txtMantraName;
    public Text txtMantraDesc;
    public List<Text> txtBuffDescribe = [];
    public List<Image> imgBuffLock = [];

    /// <summary>Its parent holds the whole price and hides with it.</summary>
    public Text txtNeedSoulSt;
    public List<Image> imgStoneIcon = [];

    /// <summary>What the next level of the selected buff brings.</summary>
    public GrowthValue growth;
    public Text txtSoulStone;
    public Text txtCommonSoulStone;
    public Image btnMantra;

    /// <summary>
    /// Id of the mantra on show. At 0, SetData opens the first mantra of MantraIcon.
    /// </summary>
    static readonly Purpose<int> shownMantra = new(0);
    /// <summary>
    /// Id of the selected buff, or 0 for none; each Refresh writes it and SetData selects from it.
    /// </summary>
    static readonly Purpose<int> selectedBuff = new(0);

    /// <summary>
    /// Pages by mantra id, loaded when first opened. They are bound to the mantras of one hero.
    /// </summary>
    readonly Dictionary<int, MantraBuffPage> mantraPages = [];
    /// <summary>
    /// The player's consent to pay with common stones as well. It ends with a successful upgrade,
    /// or when both kinds together are too few.
    /// </summary>
    bool isUseCommonStone;

    public HeroInfo HeroInfo { get; private set; }
    public MantraBuffPage? CurrentMantraPage { get; private set; }

    MantraBuffIcon? SelectedIcon => CurrentMantraPage ? CurrentMantraPage.CurrentMantraIcon : null;
    MantraBuffInfo? SelectedBuff => SelectedIcon is var icon && icon ? icon.Info : null;

    public static void Show(HeroInfo hero)
    {
        if (!FuncLock.Pass(Client.Mantra.GetFunc(), isSilent: true))
            return;
        AudioController.Instance.PlayUISfx(AudioName.Audio_Show_Lock_Tip);
        UI.Dialog.ShowUI<MantraDialog>(ThisInfo, () => (shownMantra.Value, selectedBuff.Value) = (0, 0), dialog => dialog.SetData(hero));
    }

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed()
    {
        // Leaves Instance alone if another dialog has taken its place.
        if (ReferenceEquals(Instance, this))
            Instance = null;
    }

    public void SetData(HeroInfo hero)
    {
        HeroInfo = hero;
        // Old pages hold the mantras of the hero shown before, so they go before OnClickMantra
        // looks for a page.
        goPagasList.DestroyChildren(now: true);
        mantraPages.Clear();
        CurrentMantraPage = null;
        foreach (var toggle in MantraIcon)
            toggle.OnClick = OnClickMantra;
        // Read before OnClickMantra, whose Refresh sets selectedBuff to 0 because the new page has
        // no selection yet.
        var buff = selectedBuff.Value;
        OnClickMantra(shownMantra.Value == 0 ? MantraIcon[0].Id : shownMantra.Value);
        // If no icon has that id, Find gives null and ChooseBuffIcon returns without selecting.
        CurrentMantraPage!.ChooseBuffIcon(CurrentMantraPage.Buffs.Find(icon => icon.Info?.BuffInfo.Data.ID == buff));
    }

    /// <summary>The heroes may have won soul stones meanwhile.</summary>
    public override void ResumeUI()
    {
        base.ResumeUI();
        Refresh();
    }

    /// <summary>Shows a mantra's page, with no buff selected.</summary>
    public void OnClickMantra(int id)
    {
        if (CurrentMantraPage)
        {
            CurrentMantraPage.Reset();
            // shownMantra still holds the old id here. With mantra 3 on show, a tap on 5 hides
            // page 3, while a tap on 3 leaves it visible and just drops the selection.
            CurrentMantraPage.Object.Active = id == shownMantra.Value;
        }
        if (!mantraPages.TryGetValue(id, out var page))
        {
            mantraPages[id] = page = UI.LoadInstance(goPagasList.Place, PageFolder + id).Get<MantraBuffPage>()!;
            page.SetInfo(HeroInfo.Mantras[id]);
        }
        page.Object.Active = true;
        CurrentMantraPage = page;
        // The page and the id are both set before Refresh, which reads them to draw the texts and
        // to mark the toggle.
        shownMantra.Value = id;
        Refresh();
    }

    public void Refresh()
    {
        // Follows the icon that is selected now, so resetting a page and refreshing also forgets
        // the buff.
        selectedBuff.Value = SelectedBuff?.BuffInfo.Data.ID ?? 0;
        RefreshBuffDes();
        RefreshUpgrade();
        foreach (var toggle in MantraIcon)
        {
            toggle.imgIcon.Color = new(1, 1, 1, HeroInfo.Mantras[toggle.Id].Unlocked ? 1 : LockedAlpha);
            toggle.setSelected(toggle.Id == shownMantra.Value);
        }
    }

    public void RefreshBuffDes()
    {
        if (!CurrentMantraPage)
            return;
        CurrentMantraPage.Refresh();
        var mantra = CurrentMantraPage.Info;
        txtMantraDescribe.Value = $"真言 : {mantra.Data.Name}" + (mantra.Unlocked ? $" Lv.{mantra.Level}" : " （未参悟）");
        SetBuffIDes(mantra, SelectedBuff?.BuffInfo.Data.ID ?? 0);
        txtMantraName.Value = mantra.Data.Name;
        txtMantraDesc.Value = mantra.Data.Description;
        PlaxoGrey.SetGreyMaterailAll(btnMantra, mantra.IsMaxLevel);
    }

    public void RefreshUpgrade()
    {
        // The price hides both with no buff selected and with one at its highest level. With no
        // selection the text below is a bare "x", hidden along with its parent.
        txtNeedSoulSt.Place.Parent!.Object.Active = SelectedBuff is { IsMaxLevel: false };
        txtNeedSoulSt.Value = $"x{SelectedBuff?.UpgradeNeedStone}";
        growth.Object.Active = SelectedBuff != null;
        // A locked buff is shown by name, and its next description is compared with an empty text.
        // An unlocked one compares its present description with the next; at the highest level
        // there is nothing to compare and null is passed.
        if (SelectedBuff is { } buff)
            growth.Show(buff, buff.Unlocked ? buff.Description.TrimEnd('。') : buff.BuffInfo.Data.Name,
                buff.NextDescription is { } next ? GrowthValue.Changed(buff.Unlocked ? buff.Description : "", next) : null);
        foreach (var image in imgStoneIcon)
            image.Sprite = AtlasManager.GetSprite(HeroInfo.Data.Data.Icon.Content);
        txtSoulStone.Value = $"x{HeroInfo.NowSoulStone:#,0}";
        txtCommonSoulStone.Value = $"x{Client.Me.CommonSoulStone.Amount:#,0}";
    }

    /// <summary>Writes one line for each buff; the line of <paramref name="skillID"/> stands out.</summary>
    public void SetBuffIDes(MantraInfo mantra, int skillID)
    {
        // Lines and buffs pair by position. A line beyond the last buff is emptied and its lock
        // hidden, and imgBuffLock needs an entry for each line.
        foreach (var (index, line) in txtBuffDescribe.Index())
        {
            var buff = mantra.Buffs.Values.ElementAtOrDefault(index);
            imgBuffLock[index].Object.Active = buff is { Unlocked: false };
            var text = buff == null ? ""
                : buff.Unlocked ? buff.BuffInfo.GetDescription()
                : $"{buff.BuffInfo.Data.Name} Lv.{buff.BuffInfo.Level}";
            // The chosen line is two sizes larger, 22 instead of 20 for example. A missing buff
            // has a null id, which never equals skillID.
            line.Value = buff?.BuffInfo.Data.ID == skillID ? $"<size={line.Size + 2}>{Colored.DarkGreen(text)}</size>" : text;
        }
    }

    public void UpgradeBuff(MantraBuffInfo? buff)
    {
        // A null buff matches no case, so nothing happens.
        switch (buff?.GetUpgradeState(isUseCommonStone))
        {
            case MantraBuffUpgradeState.Locked:
                TextTip.Show("需要先解锁英雄");
                break;
            case MantraBuffUpgradeState.AlreadyMaxLevel:
                TextTip.Show("已经到达最大等级");
                break;
            case MantraBuffUpgradeState.NeedMantraLevel:
                TextTip.Show("无法升级属性点，请参悟真言并破境");
                break;
            // Must stand before the plain LessSoulStone case. Here the stones of both kinds fell
            // short, so asking again would not help: consent is withdrawn and the soul stone's
            // item dialog opens.
            case MantraBuffUpgradeState.LessSoulStone when isUseCommonStone:
                TextTip.Show("英雄精魄或本源精魄不足");
                isUseCommonStone = false;
                ItemInfoTipDialog.Show(HeroInfo.Data.Data.SoulStone);
                break;
            case MantraBuffUpgradeState.LessSoulStone:
                // Asks first, then tries again with both kinds counted. At a price of 10 with 6
                // own and 5 common stones, the first try fails on 6 and the second passes with 11.
                // The retry takes the buff that is selected when the player agrees.
                NoticeTip.Warn("英雄精魄不足，是否使用本源精魄？", () =>
                {
                    isUseCommonStone = true;
                    UpgradeBuff(SelectedBuff);
                });
                break;
            case MantraBuffUpgradeState.OK:
                buff.Upgrade(isUseCommonStone, OnBuffUpgraded);
                break;
        }
    }

    void OnBuffUpgraded(bool success)
    {
        // The reply can arrive after the dialog has been destroyed.
        if (!success || !this)
            return;
        if (SelectedIcon is var icon && icon)
            icon.LevelUp();
        AudioController.Instance.PlayUISfx(AudioName.Audio_Exp_Up);
        isUseCommonStone = false;
        Refresh();
    }

    public void BtnUpgradeMantra()
    {
        // The button checks the level itself and answers a mantra at its highest level with a tip.
        if (!CurrentMantraPage)
            TextTip.Show("请选择要参悟的真言");
        else if (CurrentMantraPage.Info.IsMaxLevel)
            TextTip.Show("当前真言已满级");
        else
            MantraLvUpDialog.Show(CurrentMantraPage.Info);
    }

    public void BtnUpgradeBuff()
    {
        if (SelectedBuff is { } buff)
            UpgradeBuff(buff);
        else
            TextTip.Show("请选择要升级的属性");
    }

    public void BtnShowRule() => CommonRuleDialog.Show(Client.Mantra.GetFunc()!);
}
