/*
 * Shows a full page with the reason, an optional remedy button and a button to quit. Show creates
 * the page and turns the pointers off; OnFrame handles the keys and OnOverlay draws the page and
 * its buttons. Both lead to TryRemedy or App.Quit.
 */
namespace GameClient;

/// <summary>Tells the player why the game can't start. It draws on the overlay, so it needs no settings, templates or sprites.</summary>
public sealed class StartFailure : Component
{
    static readonly Color ground = new(.05f, .13f, .17f), gold = new(.96f, .83f, .49f), cream = new(1, .95f, .84f);

    (string Name, Action Do)? remedy;

    public string Reason { get; private set; } = "";

    /// <param name="remedy">A button that closes the page and tries something.</param>
    public static StartFailure Show(string reason, (string Name, Action Do)? remedy = null)
    {
        var failure = new SceneObject(nameof(StartFailure)).Add<StartFailure>();
        failure.Object.SurvivesScenes = true;
        (failure.Reason, failure.remedy) = (reason, remedy);
        Pointers.Active = false;
        return failure;
    }

    protected override void OnFrame()
    {
        // With a remedy, Return tries it; without one it quits, as Escape does in both cases.
        if (Input.Pressed(Key.Return) && remedy is not null)
            TryRemedy();
        else if (Input.Pressed(Key.Escape) || Input.Pressed(Key.Return))
            App.Quit();
    }

    internal void TryRemedy()
    {
        // Needs a remedy, which both callers check. The page is closed and the pointers are turned
        // on first, because the remedy may show a new failure, which turns them off again.
        Object.Destroy();
        Pointers.Active = true;
        remedy!.Value.Do();
    }

    protected override void OnOverlay()
    {
        const float width = 860;
        Overlay.Fill(new(0, 0, App.Width, App.Height), ground);
        Overlay.BeginArea(new((App.Width - width) / 2, App.Height / 2 - 300, width, 600));
        Overlay.Label(Font.HasChinese ? "游戏无法启动\n" : "A font is missing\n", 56, gold);
        Overlay.Label(Reason, 34, cream);
        Overlay.Space();
        if (remedy is { Name: var name } && Overlay.Button(name, 88))
            TryRemedy();
        if (Overlay.Button(Font.HasChinese ? "退出" : "Quit", 88))
            App.Quit();
        Overlay.EndArea();
    }
}
