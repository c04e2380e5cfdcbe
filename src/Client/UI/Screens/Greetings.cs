namespace GameUI;

/// <summary>
/// Holds back what opens by itself until it interrupts nobody: in the city or before the idle fight, with nothing else open. One thing
/// is shown at a time, in the order of <see cref="Greeting"/>, and there is one entry of each kind, so the callers add up what
/// belongs together.
/// </summary>
public sealed class Greetings
{
    /// <summary>Seconds for which a screen that came by itself takes no press.</summary>
    const float PressGuard = .3f;

    /// <summary>Seconds for which a press beside it does not close it, because it was meant for what lay there before.</summary>
    const float VeilGuard = 1.5f;

    /// <summary>Seconds without anything new before something is shown.</summary>
    const float Rest = .5f;

    readonly SortedDictionary<Greeting, Entry> waiting = [];
    double busyAt;
    double shownAt;
    Greeting? lastShown;
    UIType lastOpened;

    /// <summary>What to show, and where the player was when it was added.</summary>
    sealed record Entry(Action Show, UIType Menu, UIType Dialog);

    /// <summary>Whether something is about to be shown on this screen. The hand of the lessons waits for it.</summary>
    public bool IsDue => FindDue() is not null;

    /// <summary>Whether something has been shown so recently that the player can hardly have read it.</summary>
    internal bool IsFresh => Time.RealNow < shownAt + VeilGuard;

    /// <summary>Whether no talk, notice or loading screen lies over the menus and dialogs.</summary>
    internal static bool IsFree => UI.Help.CurrentHelp == UIType.None && !Client.Script.IsScriptRunning && !LoadingBar.IsShowing && !UIInfo.IsFirstStart
        && !(UI.Tip.GetBaseUI(UIType.Tip_Notice) is { } notice && notice.Object.ActiveInTree);

    /// <summary>
    /// Whether the player looks at the idle fight. A new hero who introduces himself after a claim there leads nowhere else.
    /// </summary>
    internal static bool IsBeforeHeroes => UI.Dialog.CurrentMenu == UIType.Menu_AdventurePlay
        || UI.Dialog.CurrentMenu == UIType.Menu_GetHero && UI.Dialog.HasMenuType(UIType.Menu_AdventurePlay, isCurrent: false);

    static bool IsInCity => UI.Dialog.CurrentMenu == UIType.Dialog_MainMenu_Main && MainUI.instance is { } menu && !menu.drawer.IsOpen
        && BackGroundMovement.instance is { } city && city.IsTweenPlayed;

    public bool Has(Greeting kind) => waiting.ContainsKey(kind);

    /// <summary>Shows it as soon as the player is free for it. It replaces a waiting entry of the same kind.</summary>
    /// <param name="show">May open nothing, if there is no reason left.</param>
    public void Add(Greeting kind, Action show)
    {
        waiting[kind] = new(show, UI.Dialog.CurrentMenu, UI.Dialog.CurrentDialog);
        if (NeedsRest(kind))
            busyAt = Time.RealNow; // What comes before it may be on its way.
        else
            Update();
    }

    public void Clear() => waiting.Clear();

    internal void Update()
    {
        if (waiting.Count == 0)
            return;
        if (!IsFree || UI.Dialog.CurrentDialog != UIType.None || Input.AnyHeld)
            busyAt = Time.RealNow;
        if (FindDue() is not { } kind || NeedsRest(kind) && Time.RealNow < busyAt + Rest)
            return;
        var show = waiting[kind].Show;
        waiting.Remove(kind);
        lastShown = kind;
        Show(show);
    }

    void Show(Action show)
    {
        var before = UI.Dialog.CurrentDialog;
        show();
        if (UI.Dialog.CurrentDialog == before)
            return;
        GuardPresses();
        shownAt = Time.RealNow;
        lastOpened = UI.Dialog.CurrentDialog;
    }

    /// <summary>Drops the presses that were meant for what a screen covers now. Call it for screens that come by themselves.</summary>
    internal static void GuardPresses() => Input.IgnorePresses(PressGuard);

    /// <summary>
    /// A fight's result and a talk follow at once from what the player has just done, and a level's rewards from its announcement: in a
    /// pause between the two, the player would go on and close the second unseen.
    /// </summary>
    bool NeedsRest(Greeting kind) => kind switch
    {
        Greeting.FightResult or Greeting.Talk => false,
        Greeting.LevelReward => lastShown != Greeting.NewLevel,
        Greeting.NextFight => IsBeforeHeroes,
        _ => true,
    };

    Greeting? FindDue()
    {
        if (waiting.Count == 0 || !IsFree)
            return null;
        foreach (var (kind, entry) in waiting)
            if (IsMoment(kind, entry))
                return kind;
        return null;
    }

    bool IsMoment(Greeting kind, Entry entry)
    {
        var (menu, dialog) = (UI.Dialog.CurrentMenu, UI.Dialog.CurrentDialog);
        if (kind == Greeting.Talk && menu == entry.Menu && dialog == entry.Dialog && (dialog == UIType.None || dialog != lastOpened))
            return true; // What has come by itself is read first.
        if (kind == Greeting.NextFight && !IsBeforeHeroes)
            return true; // It shows nothing there.
        if (dialog != UIType.None)
            return false;
        if (kind is Greeting.FightResult or Greeting.NextFight) // The boss's board closes after the fight.
            return Client.Game.Mode == GameMode.Campaign && (IsInCity || menu == UIType.Menu_AdventurePlay);
        return !FightGate.IsFightingBoss && (IsInCity || menu == UIType.Menu_AdventurePlay && kind < Greeting.SignIn);
    }
}
