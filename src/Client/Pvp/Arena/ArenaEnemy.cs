namespace GameClient;

/// <summary>Another player on the arena ladder: an opponent, the champion or a row of the leaderboard.</summary>
public class ArenaEnemy : PvpEnemy
{
    public int Ranking;
    public int WinCount;
    public int DefencePower;
    public bool CanBeWorship;
    public int HoldChampionTimes;
    /// <summary>The row's red dot; null unless <see cref="NotifyEnabled"/> is set.</summary>
    public NotifyMark? ArenaRankingNotify;

    /// <summary>The row is the player's own, and its place earns a title that the player does not hold.</summary>
    public bool HasNewTitle => TitleRob.CanRob(this, $"Player.ArenaTitleRob_{Ranking}");

    public bool NotifyEnabled
    {
        get => ArenaRankingNotify != null;
        set
        {
            if (value == NotifyEnabled)
                return;
            ArenaRankingNotify?.Reset();
            ArenaRankingNotify = value ? new() : null;
            ArenaRankingNotify?.SetParentNotify(Client.Arena.RankingNotify);
            CheckNotify();
        }
    }

    public override void InitInfo(JObject json)
    {
        base.InitInfo(json);
        Ranking = json["Ranking"].AsInt();
        WinCount = json["WinCount"].AsInt();
        DefencePower = json["DefencePower"].OptInt(0);
        HoldChampionTimes = json["Hold"].OptInt(0);
    }

    public void GetTopTenIsWorship(JObject json) => CanBeWorship = json["IsWorship"].AsBool();

    public void CheckNotify() => ArenaRankingNotify?.ChangeNotify(HasNewTitle);
}
