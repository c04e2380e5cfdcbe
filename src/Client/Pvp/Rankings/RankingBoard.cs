/*
 * Opens the leaderboard dialog on a chosen tab and keeps track of which one is shown. Show stores
 * the type in RankingType, and SetData turns on the toggle that carries it. Each SubRanking writes
 * its own type back when it is enabled, so RankingType follows the player's choice.
 */
namespace GameUI;

/// <summary>All leaderboards, each on a tab with its own <see cref="SubRanking"/>.</summary>
public sealed class RankingBoard : DialogUI<RankingBoard>
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_Ranking,
        [UIItemName.MENU_BACKGROUND_NOCLICK, UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM, "UI/Dialog/Misc/RankingBoard"])
    { SortIndex = 0 };

    public SubRanking[] SubRankings = [];
    public Toggle[] toggles = [];
    public CommonRedPoint redPointArena;
    public CommonRedPoint redPointLevel;
    public CommonRedPoint redPointBattlePower;
    public CommonRedPoint redPointCampaign;

    static readonly Purpose<UIRankingType> shownRanking = new(UIRankingType.None);

    /// <summary>The tab that is shown.</summary>
    public static UIRankingType RankingType { get => shownRanking.Value; set => shownRanking.Value = value; }

    public static void Show() => Show(true);

    public static void Show(bool isAudio)
    {
        if (isAudio)
            AudioController.Instance.PlayUISfx(AudioName.Audio_Normal_Button);
        Show(UIRankingType.Arena);
    }

    public static void Show(UIRankingType type)
    {
        if (!FuncLock.Pass(Client.Leaderboard.GetFunc()))
            return;
        // Nothing opens while the function is locked, and RankingType then keeps its old value.
        UI.Dialog.ShowUI<RankingBoard>(ThisInfo, () => RankingType = type);
    }

    public override void SetData()
    {
        redPointArena.SetData(Client.Arena.RankingNotify);
        redPointBattlePower.SetData(Client.Leaderboard.BattlePowerNotify);
        redPointLevel.SetData(Client.Leaderboard.UserLevelNotify);
        redPointCampaign.SetData(Client.Leaderboard.CampaignNotify);
        // A type without a toggle, such as None, falls back to the first tab, so toggles must not
        // be empty.
        var tab = Array.Find(toggles, toggle => toggle.Object.Get<RankingToggleType>()!.Type == RankingType);
        (tab ? tab : toggles[0]).On = true;
    }

    /// <summary>
    /// Goes by the page that is active, not by RankingType, and gives None when no page is.
    /// </summary>
    public UIRankingType GetShowRankingType() => Array.Find(SubRankings, page => page.Object.Active) is var shown && shown ? shown.type : UIRankingType.None;

    public void RefreshData()
    {
        // Only the page of the current type asks the server again.
        foreach (var page in SubRankings)
            if (page.type == RankingType)
                page.RefreshData();
    }
}
