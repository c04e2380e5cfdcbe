namespace GameClient;

/// <summary>A row of the board of the longest runs of right rulings.</summary>
public class JudgeComboInfo : PlayerInfo, IPlayerLeader
{
    public int Ranking;
    public int ComboCount;

    public PlayerInfo Player => this;
    public int RankingIndex => Ranking;
    public string RankingText => $"正确连判：{ComboCount}";
    public NotifyMark? TitleRobNotify => null;

    public override void InitInfo(JObject json)
    {
        base.InitInfo(json);
        Ranking = json["Ranking"].OptInt(0);
        ComboCount = json["JudgeCombo"].AsInt();
    }
}
