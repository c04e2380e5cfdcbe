namespace GameClient;

/// <summary>Counts the chests opened in the field or the home's slot whose id is the parameter.</summary>
public sealed class ChestIDOpenChecker() : CountingChecker(EventEnum.Chest_Open, EventEnum.Chest_OpenNow)
{
    int id;

    protected override string RequiredFunc => "Home.AdmireStar";
    protected override string StatKey => $"ChestIDOpen_{id}";

    public override void SetTaskParam(string? paramStr) => id = Numbers(paramStr, 1)[0];

    protected override int Amount(EventEnum eventType, object[] args) => args is [int opened, _, ..] && opened == id ? 1 : 0;
}
