namespace GameClient;

/// <summary>Counts the trials of the chapter in the parameter.</summary>
public sealed class TrialsChapterEnterChecker : TrialChecker
{
    int mapID;

    protected override string StatKey => $"TrialsChapterEnter_{mapID}";

    public override void SetTaskParam(string? paramStr) => mapID = Numbers(paramStr, 1)[0];

    protected override bool Counts(int trialID, int trialType) => Client.Trial[trialID]?.Data.Chapter.ID == mapID;
}
