namespace GameClient;

/// <summary>Counts the trials of the chapter in the parameter.</summary>
public sealed class TrialsChapterEnterChecker : TrialChecker
{
    int mapID;

    protected override string StatKey => $"TrialsChapterEnter_{mapID}";

    public override void SetTaskParam(string? paramStr) => mapID = Numbers(paramStr, 1)[0];

    // TODO(trials): true when Client.Trial[trialID] exists and its Data.Chapter.ID is mapID
    protected override bool Counts(int trialID, int trialType) => false;
}
