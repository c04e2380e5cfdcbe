/*
 * Draws one skill and handles the taps for unlocking and for raising its grade; levels are left to
 * butAdd. RefreshData redraws the whole row from the stored skill, on SetData as well as on level
 * and gold events. Button, cost and preview follow the same sequence: first unlocking, then levels
 * up to the grade's limit, then the next grade, and nothing once both are at their maximum. The
 * handlers test the conditions anew, and after a success Report redraws the screens.
 */
namespace GameUI;

/// <summary>One skill of a hero, with the button and the cost of its next step: unlocking, a level or a grade.</summary>
public sealed class SkillListItem : BaseLoopListItem
{
    public const string NoGoldTip = "金币不足，是否使用万宝窟？";

    public Image imgSkillIcon;
    public Image imgSkillFrame;
    public Text txtName;
    public Text txtDescribe;
    public Text txtCDTime;

    /// <summary>The line with <see cref="txtCDTime"/>, to which it adds what the next step brings.</summary>
    public GrowthValue growth;
    public Image imgCost;
    public Text txtCostAmount;

    /// <summary>The plates of the three buttons. The parent of each is its button.</summary>
    public Image imgUnlockButton;
    public Image imgUpgradeButton;
    public Image imgUpRatingButton;
    public SkillAddButton butAdd;
    public CharacterSkillInfoButton butInfo;
    public CommonRedPoint redPoint;

    public SkillInfo? info { get; private set; }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        if (obj is SkillInfo skill)
            SetData(skill);
    }

    public void SetData(SkillInfo info)
    {
        this.info = info;
        RefreshData();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Client.EventMgr.Listen(this, OnChange, EventEnum.Hero_UpgradeSkill, EventEnum.Player_GoldRestore);
    }

    /// <summary>
    /// Ignores which skill the event concerns: gold is shared, so another skill's upgrade can
    /// change the cost colour and buttons of this one too.
    /// </summary>
    void OnChange(EventEnum type, params object[] args) => RefreshData();

    public override void RefreshData()
    {
        // Events can arrive before the row has been given a skill.
        if (info is not { } skill)
            return;
        imgSkillIcon.Sprite = AtlasManager.GetSprite(skill.Data.Icon!);
        // The frames count from 0 and the grades from 1, so grade 1 takes Frame_FG_Rating_0.
        imgSkillFrame.Sprite = AtlasManager.GetSprite($"Frame_FG_Rating_{skill.Rating - 1}");
        txtDescribe.Value = skill.GetDescription();
        // Bonus levels are shown apart from the paid ones: 7 paid and 2 extra read "Lv.7 （+2）",
        // not 9.
        txtName.Value =
            !skill.Unlocked ? $"{skill.Data.Name}     {Colored.Red("未解锁")}"
            : skill.ExtraLevel < 1 ? $"{skill.Data.Name}       {Colored.Red($"Lv.{skill.BaseLevel}")}"
            : $"{skill.Data.Name}     {Colored.Red($"Lv.{skill.BaseLevel} （+{skill.ExtraLevel}）")}";
        growth.Show(skill, Present(skill), NextStep(skill));
        growth.goArrow.Active = false; // What a step brings is no new value of the cool-down.
        ShowCost(skill);
        // The three conditions exclude each other, so at most one button shows. An unlocked skill
        // at level 20 of 20 in grade 2 of 4 shows only the one for the grade.
        ShowButton(imgUnlockButton, !skill.Unlocked, skill.CanUnlock);
        ShowButton(imgUpgradeButton, skill is { Unlocked: true, IsMaxLevel: false }, skill.CanUpgrade);
        ShowButton(imgUpRatingButton, skill is { Unlocked: true, IsMaxLevel: true, IsMaxRating: false }, skill.CanUpRating);
        butAdd.SetData(skill);
        butInfo.SetData(skill);
        // A skill whose notifications are off has no mark. The empty one replaces the mark of the
        // skill that the row showed before.
        redPoint.SetData(skill.NotifyMark ?? new());
    }

    static string Present(SkillInfo skill)
    {
        var present = skill.Data.Initiative ? SkillTexts.CoolDown(skill) : SkillTexts.Kind(skill);
        return skill is { Unlocked: true, IsMaxLevel: true, IsMaxRating: true } ? $"{present}　已满级" : present;
    }

    /// <summary>
    /// Tells the numbers of the description, and the cool-down, that the next level or grade changes. Small ones change with every other level.
    /// </summary>
    static string? NextStep(SkillInfo skill)
    {
        if (!skill.Unlocked || skill is { IsMaxLevel: true, IsMaxRating: true })
            return null;
        // The level is full but, after the check above, the grade is not, so the next step is a
        // grade. Both descriptions are taken at the present level.
        if (skill.IsMaxLevel)
            return $"升阶后：{GrowthValue.Changed(skill.GetDescription(), skill.GetDescription(skill.Rating + 1))}";
        // Where effects don't follow the level, looking ahead would promise numbers that never
        // come, so the text stays at the present level.
        var next = skill.GetDescription(skill.Rating, levelsAhead: SkillInfo.DoEffectsGrow ? 1 : 0);
        // The cool-down is appended to both texts so that one comparison covers it as well.
        var changed = GrowthValue.Changed(skill.GetDescription() + SkillTexts.CoolDown(skill), next + SkillTexts.CoolDown(skill.NextCDTime));
        // An empty result means that no displayed number changes; the line then names the gain in
        // power.
        return $"下一级：{(changed == "" ? $"战力+{HeroInfo.PowerPerSkillLevel}" : changed)}";
    }

    void ShowCost(SkillInfo skill)
    {
        var gold = Client.Me.Gold;
        var row = skill.Param;
        // Hidden only when no step is left: unlocked, with level and grade both at their maximum.
        imgCost.Object.Active = txtCostAmount.Object.Active = !skill.Unlocked || !skill.IsMaxLevel || !skill.IsMaxRating;
        if (!skill.Unlocked)
            ShowCost(gold.Data, row.UnlockNeedGold, gold.NowValue);
        else if (!skill.IsMaxLevel)
            ShowCost(gold.Data, skill.UpgradeGoldCost, gold.NowValue);
        else if (!skill.IsMaxRating)
            ShowCost(row.UpRatingNeedItem!, row.UpRatingNeedAmount, row.UpRatingNeedItem!.NowAmount);
    }

    void ShowCost(ItemData item, int cost, long held)
    {
        imgCost.Sprite = AtlasManager.GetSprite(item.Icon.Content);
        // Holding exactly the cost is enough: 100 held for a cost of 100 is green, 99 is red.
        txtCostAmount.Value = held < cost ? Colored.Red($"x{cost:#,0}") : Colored.DarkGreen($"x{cost:#,0}");
    }

    /// <summary>
    /// An impossible step only greys its button. It stays active, so a tap still reaches the
    /// handler that tells what is missing.
    /// </summary>
    static void ShowButton(Image plate, bool shown, bool possible)
    {
        var button = plate.Place.Parent!.Object;
        button.Active = shown;
        button.Tag = possible ? "first" : "";
        PlaxoGrey.SetGreyMaterailAll(plate, !possible);
    }

    /// <summary>
    /// Needs a skill from SetData. The obstacles are tested in turn, so the player hears of one at
    /// a time, and the request goes out only when none is left.
    /// </summary>
    public void BtnUnlock()
    {
        var skill = info!;
        var row = skill.Data.GetSkillParam(1)!;
        if (skill.Hero!.Rating < row.UnlockNeedRating)
        {
            var needed = Client.Hero.Ratings.GetValueOrDefault(row.UnlockNeedRating);
            TextTip.Show(needed == null ? "英雄境界信息错误" : $"需要英雄境界达到 {Colored.Green(needed.Name)}");
        }
        else if (skill.Unlocked)
        {
            TextTip.Show($"技能【{skill.Data.Name}】已解锁");
        }
        else if (Client.Me.Gold.NowValue < row.UnlockNeedGold)
        {
            UI.Interface.ShowNoGoldTip(NoGoldTip);
        }
        else
        {
            skill.UnlockSkill(success => Report(success, $"技能【{skill.Data.Name}】解锁成功"));
        }
    }

    /// <summary>
    /// Each obstacle from GetUpRatingState has its own tip. What remains is CanUpRating, the one
    /// case that spends items.
    /// </summary>
    public void BtnUpRating()
    {
        var skill = info!;
        var row = skill.Param;
        switch (skill.GetUpRatingState())
        {
            case SkillUpRatingState.Locked:
                TextTip.Show($"技能【{skill.Data.Name}】未解锁");
                break;
            case SkillUpRatingState.MaxRating:
                TextTip.Show("已达到最高品质");
                break;
            case SkillUpRatingState.NeedLevel:
                TextTip.Show($"技能等级达到 {Colored.Green(row.MaxLevel)} 级后可以升阶");
                break;
            case SkillUpRatingState.NeedMat:
                TextTip.Show($"{row.UpRatingNeedItem!.Name}不足");
                ItemInfoTipDialog.Show(row.UpRatingNeedItem);
                break;
            default:
                var amount = Colored.DarkGreen(CommonUtil.AmountText(row.UpRatingNeedAmount));
                var item = Colored.DarkGreen(row.UpRatingNeedItem!.Name);
                // The request is sent from the callback of this prompt, not by the tap itself.
                NoticeTip.Warn($"是否花费 {amount} 个 {item} 提升品质",
                    () => skill.UpRatingSkill(success => Report(success, "品质已提升")));
                break;
        }
    }

    /// <summary>
    /// A failure ends here without a tip or a redraw.
    /// </summary>
    static void Report(bool success, string tip)
    {
        if (!success)
            return;
        RefreshScreens();
        TextTip.Show(tip);
    }

    /// <summary>Refreshes the screens that list skills after one of the skills has grown.</summary>
    internal static void RefreshScreens()
    {
        // The history page is updated only while it is visible, the dialog whenever it has an
        // instance. SkillAddButton relies on this too, to show a simulated level.
        if (HistoryPage.instance && HistoryPage.instance.Object.ActiveInTree)
            HistoryPage.instance.UpdateInfo();
        SkillListDialog.instance?.RefreshInfo();
    }
}
