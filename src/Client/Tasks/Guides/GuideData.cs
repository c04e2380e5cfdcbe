namespace GameClient;

/// <summary>A way to grow stronger, for players who have just lost.</summary>
public class GuideData(SqliteDataReader reader)
{
    public readonly string Name = reader.GetValue<string>("Name");
    public readonly string Description = reader.GetValue<string>("Description");
    public readonly SpriteData Icon = Client.Icon[reader.GetNullable<int>("Icon")];
    public readonly string GotoBtnText = reader.GetValue<string>("GotoBtnText");

    /// <summary>The class of the screen, and what it is opened with.</summary>
    public readonly string GotoViewName = reader.GetValue<string>("GotoViewName"), GotoViewArgs = reader.GetValue<string>("GotoViewArgs");

    /// <summary>The function that must be unlocked; empty when there is none.</summary>
    public readonly string FuncName = reader.GetValue<string>("Func");

    public SystemFunc? GetFunc() => FuncName == "" ? null : Client.FuncMgr.GetFunc(FuncName);
}
