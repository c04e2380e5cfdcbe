namespace GameClient;

public class ArenaBattleLog(JObject json) : BattleLog(json)
{
    public readonly int RankingChange = json["RankingChange"].AsInt();
    public bool IsWatched = json["Watched"].OptBool(false) || json["Pay"].OptBool(false);

    /// <summary>The full log can be read without paying.</summary>
    public bool CanGet => IsWatched || Client.Arena.GetLogFunc().Unlocked;
}
