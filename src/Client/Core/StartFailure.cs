namespace GameClient;

/// <summary>Tells the player why the game can't start. It draws on the overlay, so it needs no settings, templates or sprites.</summary>
public sealed class StartFailure : Component
{
    static readonly Color ground = new(.05f, .13f, .17f), gold = new(.96f, .83f, .49f), cream = new(1, .95f, .84f);

    public string Reason { get; private set; } = "";

    public static StartFailure Show(string reason)
    {
        var failure = new SceneObject(nameof(StartFailure)).Add<StartFailure>();
        failure.Object.SurvivesScenes = true;
        failure.Reason = reason;
        Pointers.Active = false;
        return failure;
    }

    protected override void OnFrame()
    {
        if (Input.Pressed(Key.Escape) || Input.Pressed(Key.Return))
            App.Quit();
    }

    protected override void OnOverlay()
    {
        const float width = 860;
        Overlay.Fill(new(0, 0, App.Width, App.Height), ground);
        Overlay.BeginArea(new((App.Width - width) / 2, App.Height / 2 - 300, width, 600));
        Overlay.Label("游戏无法启动\n", 56, gold);
        Overlay.Label(Reason, 34, cream);
        Overlay.Space();
        if (Overlay.Button("退出", 88))
            App.Quit();
        Overlay.EndArea();
    }
}
