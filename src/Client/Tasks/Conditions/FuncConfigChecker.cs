namespace GameClient;

/// <summary>Follows a server switch. The parameter "Name|true" gives its name and its default.</summary>
public sealed class FuncConfigChecker : TaskChecker
{
    string key = "";
    bool def;

    public override void SetTaskParam(string? paramStr)
    {
        var parts = paramStr?.Split('|') ?? [];
        if (parts.Length < 2)
            throw new FormatException($"\"{paramStr}\" is no switch like Name|true");
        (key, def) = (parts[0], bool.Parse(parts[1]));
    }

    public override int TaskProgress => Client.FuncMgr.FuncConfig[key].OptBool(def) ? 1 : 0;
}
