namespace GameClient;

/// <summary>One of the players who have dealt the most damage on a field.</summary>
public class BossLeaderPlayer : PlayerInfo, IPlayerLeader
{
    public int Ranking;
    public long TotalDamage;

    public NotifyMark? TitleRobNotify { get; set; }
    public PlayerInfo Player => this;
    public int RankingIndex => Ranking;
    public virtual string RankingText => $"总伤害：{TotalDamage}";

    public override void InitInfo(JObject json)
    {
        base.InitInfo(json);
        Ranking = json["Ranking"].AsInt();
        TotalDamage = json["TotalDamage"].AsLong();
    }
}
