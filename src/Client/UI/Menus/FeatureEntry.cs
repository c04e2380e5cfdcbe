namespace GameUI;

/// <summary>
/// Stands for the menu entry of a feature by the name of that entry's class. As long as the game has no such class, the feature
/// counts as locked: the entry tells when it opens.
/// </summary>
public sealed class FeatureEntry : FunctionName
{
    /// <summary>The class, "MazeName", and the function, "Maze", whose name and icon it shows.</summary>
    public string entry = "";
    public string func = "";

    FunctionName? feature;
    Action? open;

    protected override void OnCreated()
    {
        if (ScreenButton.Find(entry) is { } type)
        {
            feature = (FunctionName)Object.Add(type);
            open = type.GetMethod("Show", [])!.CreateDelegate<Action>(feature);
        }
        base.OnCreated();
    }

    public override SystemFunc? GetSystemFunc() => feature ? feature.GetSystemFunc() : Client.FuncMgr.GetFunc(func);
    public override NotifyMark? GetNotifyMark() => feature ? feature.GetNotifyMark() : null;

    public void Show() => ScreenButton.Open(open, GetSystemFunc());
}
