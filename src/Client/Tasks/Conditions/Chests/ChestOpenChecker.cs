namespace GameClient;

/// <summary>Counts the chests opened in chest fields and in the home's slots.</summary>
public sealed class ChestOpenChecker() : CountingChecker(EventEnum.Chest_Open, EventEnum.Chest_OpenNow)
{
    protected override string RequiredFunc => "Home.AdmireStar";
}
