namespace GameClient;

/// <summary>Counts newly rolled talents of the rating in the parameter; 0 counts all.</summary>
public sealed class ResetTalentChecker() : CountingChecker(EventEnum.Hero_ResetTalent)
{
    int rating;

    protected override string RequiredFunc => "Hero.UpgradeTalent";
    protected override string StatKey => $"ResetTalent_{rating}";

    public override void SetTaskParam(string? paramStr) => rating = Numbers(paramStr, 1)[0];

    protected override int Amount(EventEnum eventType, object[] args) =>
        ((IEnumerable<TalentInfo>)args[0]).Count(talent => rating == 0 || talent.Rating == rating);
}
