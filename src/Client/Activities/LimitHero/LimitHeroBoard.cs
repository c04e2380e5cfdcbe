/*
 * Runs the screen of the limited hero draw on the activity held by Client.LimitHero. Show queries
 * that activity first and opens the board only if it may be shown. SetData fills the fixed texts
 * and the hero, then UpdateInfo requests the chest states and the ranking, whose replies fill the
 * rest. A successful call stores its results in the static properties before CallItemDialog
 * reveals them, while a repeating timer keeps the time left current.
 */
namespace GameUI;

/// <summary>The limited hero summons: the hero, the two calls, the chests and the score ranking.</summary>
public sealed class LimitHeroBoard : DialogUI<LimitHeroBoard>
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_LimitHero,
        [UIItemName.MENU_BACKGROUND_NOCLICK, UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM, "UI/Dialog/LimitHero/LimitHeroBoard"])
    {
        SortIndex = 0,
    };

    static readonly Purpose<List<RewardItemInfo>> lastItems = new([]);
    static readonly Purpose<LimitHeroCallType> lastType = new(LimitHeroCallType.Call1);

    /// <summary>The results of the last call.</summary>
    public static List<RewardItemInfo> ShowAltarItemList { get => lastItems.Value; private set => lastItems.Value = value; }
    public static LimitHeroCallType ShowAltarCallType { get => lastType.Value; private set => lastType.Value = value; }

    public CharacterRotate characterRotate;
    public LimitHeroReward Reward;
    public Text txtTitle;
    public Text txtHeroName;
    public Text txtLeftTime;
    public Text txtActivityTime;
    public Text txtMyRank;
    public Text txtMyScore;
    public Text txtOnceCost;
    public Text txtTenCost;

    // The parents of the two tips are their backgrounds.
    public Text txtTenCostTip;
    public Text txtOneCostTip;
    public LoopListContent listRankItems;
    public SceneObject goEmpty;

    /// <summary>
    /// The "!" checks nothing at run time, so use this only while an activity is held. Show ensures
    /// that through CanShow; ShowLeftTime, which the timer runs, tests for null itself.
    /// </summary>
    static LimitHeroActivity Activity => Client.LimitHero.LimitHeroInfo!;
    static string Title => Client.LimitHero.GetFunc()?.DisplayName ?? "";

    /// <summary>
    /// The tip appears only when the query succeeded but there is nothing to show; a failed query
    /// adds no message here.
    /// </summary>
    public static void Show() => Client.LimitHero.QueryLimitHero(success =>
    {
        if (success && Client.LimitHero.CanShow)
            UI.Dialog.ShowUI<LimitHeroBoard>(ThisInfo);
        else if (success)
            TextTip.Show($"未获取到{Title}信息");
    });

    public static void Show(bool isAudio)
    {
        if (isAudio)
            AudioController.Instance.PlayUISfx(AudioName.Audio_Normal_Button);
        Show();
    }

    protected override void OnEnabled() => Client.Timer.Repeat(this, 1, ShowLeftTime);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        characterRotate.HidHero();
    }

    public override void SetData()
    {
        txtTitle.Value = Title;
        txtOnceCost.Value = $"{Activity.OnceCost:#,0}";
        txtTenCost.Value = $"{Activity.TenCost:#,0}";
        txtTenCostTip.Place.Parent!.Object.Active = Activity.TenCostTip != "";
        txtTenCostTip.Value = Activity.TenCostTip;
        // An unknown hero ID leaves the name and the stage as they were.
        if (Client.Hero.GetBaseData(Activity.HeroID) is { } hero)
        {
            txtHeroName.Value = hero.Name;
            characterRotate.ShowSingleHero(hero);
        }
        UpdateInfo();
    }

    /// <summary>Fills everything, because a new round may have begun and a dialog above may have used the hero's stage.</summary>
    public override void ResumeUI()
    {
        base.ResumeUI();
        SetData();
    }

    public void UpdateInfo()
    {
        ShowScore();
        // The callback ignores success, so after a failed request the chests are drawn with the
        // states already held.
        Activity.GetPackageRewardState(_ => Reward.UpdateInfo(), owner: this);
        txtOneCostTip.Place.Parent!.Object.Active = Activity.OneCostCount > 0;
        txtOneCostTip.Value = $"累计{Activity.OneCostCount}次";
        txtActivityTime.Value = ActivityTexts.Period(Activity);
        ShowLeftTime();
        Activity.GetLimitHeroRank(OnRanking);
    }

    void ShowScore() => txtMyScore.Value = $"积分：{Activity.MyScore:#,0}";

    void ShowLeftTime()
    {
        if (Client.LimitHero.LimitHeroInfo is { } activity)
            txtLeftTime.Value = $"距结束还剩：{ActivityTexts.TimeLeft(activity)}";
    }

    void OnRanking(bool success, List<IPlayerLeader>? rows)
    {
        // The board may be gone when the reply comes, and rows is null when the request failed.
        if (!this || rows is null)
            return;
        goEmpty.Active = rows.Count == 0;
        listRankItems.Refill(rows);
        // Rank 0 means the player was not found in the ranking, so anything below 1 reads as
        // unranked.
        txtMyRank.Value = Activity.MyRank < 1 ? "未上榜" : $"排名：{Colored.DarkGreen(Activity.MyRank)}";
        // Drawn again because the ranking reply can bring a newer score than the one UpdateInfo
        // showed.
        ShowScore();
    }

    public void BtnBuyOne()
    {
        // The success flag is dropped, since a null result already tells Reveal that the call
        // failed.
        if (MayCall(Activity.CanCall_1))
            Activity.Call_1((_, result) => Reveal(result is null ? null : [result], LimitHeroCallType.Call1));
    }

    public void BtnBuyTen()
    {
        if (MayCall(Activity.CanCall_10))
            Activity.Call_10((_, results) => Reveal(results, LimitHeroCallType.Call10));
    }

    /// <summary>
    /// The open round is checked before the gems, so nobody is asked to recharge for a draw that is
    /// closed. The tips only inform; the return value repeats both conditions.
    /// </summary>
    static bool MayCall(bool hasGems)
    {
        if (!Activity.CanBuy)
            TextTip.Show("活动开始后才可以购买哦");
        else if (!hasGems)
            UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
        return Activity.CanBuy && hasGems;
    }

    static void Reveal(List<RewardItemInfo>? results, LimitHeroCallType type)
    {
        // After a failure nothing is stored, so the results of the previous call stay in place.
        if (results is null)
            return;
        ShowAltarItemList = results;
        ShowAltarCallType = type;
        CallItemDialog.Show(results, null);
    }

    public void ShowRule()
    {
        if (Activity.Desc == "")
            CommonRuleDialog.Show(Client.LimitHero.GetFunc()!);
        else
            CommonRuleDialog.Show($"{Title}规则", Activity.Desc);
    }

    public void BtnShowRankRewardDialog() => LimitRankRewardDialog.Show();
}
