namespace GameClient;

/// <summary>Counts the artifact skills that a reset rolls at the grade in the parameter.</summary>
public sealed class ArtifactResetTalentChecker() : CountingChecker(EventEnum.Artifact_ResetSkill)
{
    int rating;

    protected override string StatKey => $"ArtifactResetTalent_{rating}";

    public override void SetTaskParam(string? paramStr) => rating = Numbers(paramStr, 1)[0];

    // TODO(artifacts): for args [id, index, locked slots], the slots 0 to 2 of Client.Artifact.GetInfo(id, index) that are unlocked
    // (IsSkillUnlock), not locked, and whose skill's Rating.Grade is rating
    protected override int Amount(EventEnum eventType, object[] args) => 0;
}
