namespace GameClient;

/// <summary>How many different grades of artifacts the player has obtained. The count has a decimal digit for each grade, 1 once it was seen.</summary>
public sealed class OwnArtifactChecker() : CountingChecker(EventEnum.Artifact_Add)
{
    int Flags => GetStat<int>(StatKey);

    public override int TaskProgress => $"{Flags}".Count(digit => digit == '1');

    public override void OnEvent(EventEnum eventType, object[] args)
    {
        if (args is not [int id, int index, ..] || GradeOf(id, index) is not { } grade)
            return;
        var flag = (int)Math.Pow(10, grade);
        if (Flags / flag % 2 == 1)
            return;
        SetStat(StatKey, Flags + flag);
        Check();
    }

    static int? GradeOf(int id, int index) => Client.Artifact.GetInfo(id, index)?.Data is { IsMat: false } data ? data.Grade.Grade : null;
}
