namespace GameClient;

/// <summary>Another player on the glory ladder: the matched opponent or a row of the leaderboard.</summary>
public class GloryEnemy : PvpEnemy
{
    public int Ranking;
    public int WinCount;
    public int Score;
    public int grade;

    protected override TeamInfo NewTeam() => new() { HerosLimit = 0 };

    public override void InitInfo(JObject json)
    {
        base.InitInfo(json);
        Ranking = json["Ranking"].OptInt(0);
        Score = json["Score"].OptInt(0);
        WinCount = json["WinCount"].OptInt(0);
        GetGrade(Score);
    }

    public void GetGrade(int score) => grade = Client.Glory.GradeOf(score);
}
