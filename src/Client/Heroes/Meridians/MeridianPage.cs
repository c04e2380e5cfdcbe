/*
 * Draws one rank of a hero's meridian and turns presses into stones. SetData takes the hero,
 * RefreshData fetches the meridian, and SelectMeridian builds the points, lines, sliders and texts
 * of a rank, after ClearData has settled the rank shown before. A stone goes through
 * UpgradeMeridian into MeridianInfo.SimulatePutStone, and ShowStonePutIn then updates what that
 * stone changed, so the counts from SelectMeridian must already stand. UpgradeRank asks for gold
 * and, once the server agrees, rebuilds the page on the next rank.
 */
namespace GameUI;

/// <summary>The chart of one meridian rank with the bonuses of its points, and the button that fills it.</summary>
public sealed class MeridianPage : CharacterBoardPage<MeridianPage>
{
    /// <summary>
    /// Static, so the last choice isn't tied to one page object. The null hero at the start matches
    /// no real one.
    /// </summary>
    static readonly Purpose<(HeroInfo? Hero, int Rank)> shownRank = new((null, 0));

    public RectPlace lineParent;
    public RectPlace pointParent;
    public SmoothSlider totalProcess;
    public Image imgUpgrade;
    public CommonItemIcon stoneItem;
    public Text txtRank;
    public Text txtUpgrade;
    public Text txtSlider;
    public Text txtMeridianStone;
    public SceneObject btnLeftSelect;
    public SceneObject btnRightSelect;

    /// <summary>One label for each column of the descriptions.</summary>
    public List<Text> attrDescItems = [];
    public SceneObject upgradeEffect;

    readonly List<MeridianPointItem> pointItems = [];
    readonly List<MeridianLineItem> lineItems = [];

    /// <summary>The columns without a highlight.</summary>
    List<string> attrItems = [];
    HeroInfo info;
    int curMeridianPage;
    int levelStoneCount;
    /// <summary>
    /// True while nothing is shown that still has to be settled. SelectMeridian sets it to false,
    /// and ClearData then does its work once, however often it is called.
    /// </summary>
    bool hasClear = true;

    public MeridianInfo? MeridianInfo { get; private set; }

    /// <summary>The stones absorbed in the shown rank.</summary>
    public int CurUseStone { get; private set; }

    protected override void OnDisabled() => ClearData();

    public override void SetData(HeroInfo hero)
    {
        // Must run before info changes: MeridianInfo still belongs to the former hero here, and
        // its pending stones are sent.
        ClearData();
        info = hero;
        // Read before RefreshData, because SelectMeridian overwrites shownRank with the rank it
        // opens.
        var last = shownRank.Value;
        RefreshData();
        // A hero without a meridian gives null on the right, which makes the comparison false.
        // With rank 4 displayed and rank 2 remembered, the page goes back to 2.
        if (last.Hero == hero && last.Rank < hero.Meridian?.DisplayedRank)
            SelectMeridian(last.Rank);
    }

    /// <summary>Lets go of the shown rank and sends the stones that are pending.</summary>
    public void ClearData()
    {
        if (hasClear)
            return;
        hasClear = true;
        CurUseStone = 0;
        MeridianInfo?.SettleStones();
    }

    public void RefreshData()
    {
        stoneItem.SetItemIconData(MeridianInfo.Stone, null, "");
        MeridianInfo = info.Meridian;
        if (MeridianInfo != null)
            SelectMeridian(MeridianInfo.DisplayedRank);
    }

    /// <summary>
    /// No range check here: SelectMeridian hides the left button at rank 1 and the right one at
    /// DisplayedRank.
    /// </summary>
    public void MeridianLeftSelect() => SelectMeridian(curMeridianPage - 1);
    public void MeridianRightSelect() => SelectMeridian(curMeridianPage + 1);

    public void SelectMeridian(int rank)
    {
        ClearData();
        hasClear = false;
        curMeridianPage = rank;
        shownRank.Value = (info, rank);
        var meridian = MeridianInfo!;
        var points = Client.Meridian.GetMeridianItems(rank);
        // A completed meridian displays the rank before its own, so that rank counts as passed and
        // all its points as lit.
        var isPassed = rank < meridian.MeridianRank;
        var lit = isPassed ? points.Count : meridian.MeridianLevel;

        RefreshMeridianPoint();
        for (var i = 0; i < points.Count; i++)
        {
            Take(pointItems, i, ListItemName.MeridianPointItem, pointParent).SetData(i, info, pointParent, rank);
            if (i + 1 < points.Count)
                Take(lineItems, i, ListItemName.MeridianLineItem, lineParent).SetData(i, info, points[i].pos, points[i + 1].pos, lineParent, isPassed);
        }

        levelStoneCount = points.Sum(point => point.UpgradeStone);
        // With points that cost 10, 20 and 30, two of them lit and 5 stones in the third, this
        // gives 10 + 20 + 5 = 35, and the slider stands at 35/60. A passed rank adds nothing,
        // since StoneInNextLevel belongs to the present one.
        CurUseStone = points.Take(lit).Sum(point => point.UpgradeStone) + (isPassed ? 0 : meridian.StoneInNextLevel);
        totalProcess.Jump((float)CurUseStone / levelStoneCount);
        txtSlider.Value = isPassed ? "满级" : $"{CurUseStone}/{levelStoneCount}";
        SetUpgradeBtn(isPassed);
        txtRank.Value = $"第{CommonUtil.GetChineseNum(rank)}层";
        btnLeftSelect.Active = rank > 1;
        btnRightSelect.Active = rank < meridian.DisplayedRank;
        ShowStonesHeld();
        ShowColumns(lit);
    }

    /// <summary>Hides all points and lines; the next rank uses them again.</summary>
    public void RefreshMeridianPoint()
    {
        foreach (var item in pointItems.Concat<Component>(lineItems))
            item.Object.Active = false;
    }

    /// <summary>
    /// Reuses a hidden item, or loads a new one when index equals the count. Callers must ask for
    /// the indexes in rising order from 0; a skipped one would be out of range.
    /// </summary>
    static T Take<T>(List<T> items, int index, ListItemName template, Place parent) where T : Component
    {
        if (index == items.Count)
            items.Add(UI.LoadMenuAsInstance(parent, "", template).Get<T>()!);
        items[index].Object.Active = true;
        return items[index];
    }

    void ShowStonesHeld() => txtMeridianStone.Value = $"x{MeridianInfo.Stone.NowAmount}";

    void ShowColumns(int lit)
    {
        attrItems = MeridianAttrInfo.GetMeridianAttrAllDescription(
            info.Data.Data.MeridianID, lit, curMeridianPage, attrDescItems.Count, MeridianAttrInfo.attrColor1, MeridianAttrInfo.attrColor2) ?? [];
        OnPointItemUp();
    }

    /// <summary>Highlights one point's line in every column.</summary>
    public void OnPointItemDown(int selectIndex)
    {
        foreach (var (label, column) in attrDescItems.Zip(attrItems))
        {
            var lines = column.Split('\n');
            // The plain colour is removed first, so that the highlight doesn't nest in it. Only
            // the split copy changes; attrItems keeps the text that OnPointItemUp puts back.
            var plain = lines[selectIndex].Replace($"<color=#{MeridianAttrInfo.attrColor1}>", "").Replace(UIData.StrColorEnd, "");
            lines[selectIndex] = $"<color=#82B90EFF>{plain}</color>";
            label.Value = string.Join('\n', lines);
        }
    }

    public void OnPointItemUp()
    {
        foreach (var (column, label) in attrDescItems.Index())
            label.Value = attrItems.ElementAtOrDefault(column) ?? "";
    }

    public void SetUpgradeBtn(bool isGrey)
    {
        PlaxoGrey.SetGreyMaterailAll(imgUpgrade, isGrey);
        SwitchUpgradeState(MeridianInfo is { UpgradeState: true });
    }

    public void SwitchUpgradeState(bool isUpgrade)
    {
        txtUpgrade.Value = isUpgrade ? "突破" : "吞服";
        upgradeEffect.Active = isUpgrade;
    }

    public void SetSliderProcess(float toProcess)
    {
        totalProcess.MoveTo(toProcess);
        txtSlider.Value = $"{CurUseStone}/{levelStoneCount}";
    }

    /// <summary>Puts one stone in. While an earlier rank is shown, the page first returns to the present one.</summary>
    public void UpgradeMeridian()
    {
        if (MeridianInfo == null)
            return;
        // SimulatePutStone ignores a completed meridian without calling back, so the message has
        // to come from here.
        if (MeridianInfo.IsMaxMeridianRank)
        {
            TextTip.Show("经脉已达到最大层数");
            return;
        }
        if (curMeridianPage != MeridianInfo.MeridianRank)
            RefreshData();
        // The callback runs before this call returns, and not at all when the rank is ready for
        // its breakthrough.
        MeridianInfo.SimulatePutStone(putIn =>
        {
            if (putIn)
                ShowStonePutIn(MeridianInfo);
            else
                ShowShortage();
        });
    }

    static void ShowShortage()
    {
        TextTip.Show($"{MeridianInfo.Stone.Name}不足");
        if (UI.Dialog.CurrentDialog != UIType.Dialog_ItemInfoTip)
            ItemInfoTipDialog.Show(MeridianInfo.Stone);
    }

    void ShowStonePutIn(MeridianInfo meridian)
    {
        var lit = meridian.MeridianLevel;
        if (meridian.NowUpgrade)
        {
            pointItems[lit - 1].Refresh();
            ShowColumns(lit);
            AudioController.Instance.PlayUISfx(AudioName.Audio_Exp_Up);
        }

        // Line n, counted from 1, leads from point n to the next.
        var isLineDone = meridian.NowUpgrade && lit >= 2;
        var line = isLineDone ? lit - 1 : lit;
        if (line >= 1 && line <= lineItems.Count)
            lineItems[line - 1].SetSliderProcess(isLineDone ? 1 : (float)meridian.StoneInNextLevel / meridian.UpgradeNeedStone);

        ShowStonesHeld();
        // Kept in step by hand, one per stone; SelectMeridian reckons it anew.
        CurUseStone++;
        SetSliderProcess((float)CurUseStone / levelStoneCount);
        SwitchUpgradeState(meridian.UpgradeState);
        Client.EventMgr.SendEvent(EventEnum.Task_MeridianUp);
        if (meridian.NextData is { } next)
            Client.EventMgr.SendEvent(EventEnum.Hero_UpgradeMeridianLevel, line, next.Rank);
    }

    /// <summary>Offers the breakthrough to the next rank.</summary>
    /// <param name="onDone">Runs only after a success.</param>
    public void UpgradeRank(Action? onDone)
    {
        // Held in a local, because MeridianInfo may belong to another hero by the time the player
        // confirms or the server answers.
        var meridian = MeridianInfo!;
        var price = Client.Meridian.GetMeridianItems(meridian.MeridianRank)[^1].BreakGold;
        var gold = Colored.DarkGreen(CommonUtil.AmountText(price));
        NoticeTip.Warn($"经脉已注满\n是否花费 {gold} 金币进行突破？", () =>
        {
            if (Client.Me.Gold.NowValue < price)
            {
                UI.Interface.ShowNoGoldTip("金币不足，是否使用万宝窟？");
                return;
            }
            meridian.UpMeridianRank(success =>
            {
                if (!success)
                    return;
                ShowBreakthrough();
                onDone?.Invoke();
            });
        });
    }

    void ShowBreakthrough()
    {
        // The answer can come after the page is gone; the tip and the event are still due then.
        if (this)
        {
            CharacterBoard.instance!.DataUpdate();
            RefreshData();
        }
        TextTip.Show("经脉突破成功");
        Client.EventMgr.SendEvent(EventEnum.Task_MeridianRank);
    }

    public void ShowTip() => BtnShowRule();
    public void BtnShowRule() => CommonRuleDialog.Show(Client.Meridian.GetUpgradeFunc()!);
}
