namespace GameClient;

/// <summary>Counts the artifact skills that a reset rolls at the grade in the parameter.</summary>
public sealed class ArtifactResetTalentChecker() : CountingChecker(EventEnum.Artifact_ResetSkill)
{
    int rating;

    protected override string StatKey => $"ArtifactResetTalent_{rating}";

    public override void SetTaskParam(string? paramStr) => rating = Numbers(paramStr, 1)[0];

    protected override int Amount(EventEnum eventType, object[] args) =>
        args is [int id, int index, int[] locked, ..] && Client.Artifact.GetInfo(id, index) is { } artifact
            ? artifact.OpenTalents.Count(slot => !locked.Contains(slot.index) && slot.data!.Rating.Grade == rating)
            : 0;
}
