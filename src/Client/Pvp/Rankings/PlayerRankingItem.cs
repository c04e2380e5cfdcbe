/*
 * Fills one row from its entry and, when the button is used, asks the server for the title of that
 * place. RefreshData takes the board from the page now showing, since an entry doesn't carry it,
 * and RobType turns that into a title type. Boards without titles give null, which hides the
 * button.
 */
namespace GameUI;

/// <summary>A row of the ranking board. On the player's own row it offers the title of that place.</summary>
public class PlayerRankingItem : RankingRow<IPlayerLeader>
{
    public Text txtRankingDesc;
    public Button btnRobTitle;
    public CommonRedPoint redPoint;

    UIRankingType rankingType;

    TitleRobType? RobType => rankingType switch
    {
        UIRankingType.Campaign => TitleRobType.Campaign,
        UIRankingType.UserLevel => TitleRobType.Level,
        UIRankingType.TotalBattlePower => TitleRobType.Power,
        _ => null,
    };

    public override void RefreshData()
    {
        SetItemData(data.Player, data.RankingIndex);
        txtRankingDesc.Value = data.RankingText;
        rankingType = RankingBoard.instance ? RankingBoard.instance.GetShowRankingType() : UIRankingType.None;
        btnRobTitle.Object.Active = data.Player.IsMe && RobType != null && data.TitleRobNotify;
        redPoint.SetData(data.TitleRobNotify);
    }

    public void RobTitle()
    {
        if (RobType is not { } type)
            return;
        // The row may be given another entry before the reply comes, so the robbed one is kept
        // here.
        var row = data;
        Client.Leaderboard.TitleRob(type, row.RankingIndex, success =>
        {
            if (!success)
                return;
            TextTip.Show("抢夺称号成功");
            row.TitleRobNotify?.ChangeNotify(false);
            if (this)
                RefreshData();
            RankingBoard.instance?.RefreshData();
        });
    }
}
