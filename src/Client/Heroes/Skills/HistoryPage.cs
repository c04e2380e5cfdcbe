namespace GameUI;

/// <summary>The skill page of the hero board: the hero's skills, the special skill, the skill points and the way to the biographies.</summary>
public sealed class HistoryPage : CharacterBoardPage<HistoryPage>, IUpToDate
{
    /// <summary>The levels that are still to be asked of the server, by skill.</summary>
    [PerAccount] static readonly Dictionary<SkillInfo, int> skillsUpgrade = [];

    public List<SkillListItem> skillItemList = [];
    public SkillPage specialSkill;
    public BreakEffect goEffect;
    public Text txtSkillPoint;
    public Text txtHistoryUnlock;
    public SceneObject goBuySkillPoint;
    public CommonRedPoint redPointSpecialSkill;
    public CommonRedPoint redPointHistory;

    HeroInfo? heroInfo;
    (int Points, int Max, int Seconds) shownPoints = (-1, 0, 0);

    static SkillPoint Points => Client.Hero.SkillPoint!;

    protected override void OnDisabled() => UpgradeSkills();

    public override void SetData(HeroInfo hero)
    {
        heroInfo = hero;
        goEffect.Object.Active = false;
        UpdateInfo();
    }

    void IUpToDate.ShowChanges() => UpdateInfo();

    public void UpdateInfo()
    {
        if (heroInfo is not { } hero)
            return;
        foreach (var (i, row) in skillItemList.Index())
        {
            row.Object.Active = i < hero.Skills.Count;
            if (i < hero.Skills.Count)
                row.SetData(hero.Skills[i]);
        }
        txtHistoryUnlock.Value = $"已解锁：{hero.EquipedHistoryCount}/{hero.Data.Data.Historys.Count}";
        specialSkill.SetData(hero);
        goBuySkillPoint.Active = Points.IsShowBuyBtn;

        // A hero without marks gets unlit ones, so that the dots stop following the hero who was shown before.
        redPointSpecialSkill.SetData(hero.SpecialSkillNotifyMark ?? new());
        redPointHistory.SetData(hero.HistoryNotify ?? new());
    }

    /// <summary>A listener for scripts.</summary>
    public void OnUnlock(EventEnum type, params object[] args) => UpdateInfo();

    protected override void OnFrame()
    {
        if (Client.Hero.SkillPoint is not { } points)
            return;
        var now = (Points: points.NowValue, Max: points.MaxValue, Seconds: points.NowValue < 1 ? points.RestoreNextTime : 0);
        if (now == shownPoints)
            return;
        if (now.Points != shownPoints.Points)
            UpdateInfo();
        shownPoints = now;
        txtSkillPoint.Value = now.Points < 1
            ? $"（{CommonUtil.GetSimpleFormatTime(now.Seconds)}后恢复） 技能点：{now.Points}/{now.Max}"
            : $"技能点：{now.Points}/{now.Max}";
    }

    public static void AddSkillToUpgrade(SkillInfo skill) => skillsUpgrade[skill] = skillsUpgrade.GetValueOrDefault(skill) + 1;

    /// <summary>Sends one request for each queued level.</summary>
    public static void UpgradeSkills()
    {
        foreach (var (skill, levels) in skillsUpgrade)
            for (var i = 0; i < levels; i++)
                skill.Upgrade(skill.Index, skill.Data.ID, _ => SkillListItem.RefreshScreens());
        skillsUpgrade.Clear();
    }

    /// <summary>Offers a potion, or else a purchase, to a player who has run out of skill points.</summary>
    public static void BuySkillPoint()
    {
        UpgradeSkills();
        if (Client.Bag.FindItemByType(ItemType.SkillPotion) is { Amount: > 0 } potion)
            NoticeTip.Ask($"是否使用{potion.Data.Name}，增加{potion.Data.ItemParam}点技能点？", () => potion.Use(1, [], OnRefilled));
        else if (FuncLock.Pass(Points.GetBuyFunc(), isSilent: true))
            NoticeTip.Warn(
                $"您没有足够的技能点。\n购买{Points.BuySpAmount}点技能点需要花费 {Points.BuyGemCost} 元宝\n是否购买？（今日已购买{Points.TodayBuyTimes}次）",
                PayForPoints);
    }

    static void PayForPoints() => BuySkillPointDialog.BuyPoints(OnRefilled);

    static void OnRefilled(bool success)
    {
        if (!success)
            return;
        CharacterBoard.instance?.DataUpdate();
        SkillListItem.RefreshScreens();
    }

    public void BtnShowRule() => CommonRuleDialog.Show(Client.Hero.GetSkillFunc!);
    public void BtnShowSkillList() => SkillListDialog.Show(heroInfo!);
    public void BtnShowSpecialSkill() => SpecialSkillBoard.Show(heroInfo!);

    public void BtnShowHistoryListDialog()
    {
        HeroHistoryListDialog.Show(heroInfo);
    }

    public void ShowSkillPointBuy() => BuySkillPointDialog.Show();

    public void BtnBreak()
    {
        var special = heroInfo!.HeroSpecialSkill;
        if (special?.NextData == null)
            TextTip.Show("已达到最高品质");
        else if (!special.CanUpgrade)
            NoticeTip.Tell(special.UpgradeDesc);
        else if (special.NeedItem is { } missing)
            SkillPage.TellMissing(missing);
        else
            goEffect.Break(heroInfo, UpdateInfo);
    }

    /// <summary>For scripts: whether the lead hero's skill at the position that follows from the hero's id is unlocked.</summary>
    public bool LuaSkillUnlock()
    {
        var lead = Client.Me.DefaultRoleID;
        return Client.Me.GetMyHero(lead)?.Skills.ElementAtOrDefault(lead / 10 + 21) is { Unlocked: true };
    }
}
