using GameClient;
using GameUI;

namespace Tour;

/// <summary>
/// What comes between a player's taps: a look elsewhere and back, a boss whom the heroes fight meanwhile, a sleeping computer, a new day or
/// a new week. What was open must be the same afterwards.
/// </summary>
/// <param name="answersFail">Whether some requests are refused or cut off, so that a screen may show less than it could.</param>
sealed class Interruptions(Random chance, bool answersFail)
{
    const int MostWayBack = 12;

    /// <summary>Game seconds in which a screen has filled itself again.</summary>
    const float Refill = 4;

    public void Come(Guide guide)
    {
        switch (chance.Next(10))
        {
            case 0:
                guide.Step += ", two hours of sleep";
                guide.SkipHours(2);
                break;
            case 1:
                guide.Step += ", a new day";
                guide.SkipTo(new GameDay(Client.System.NowTimeStamp).End);
                break;
            case 2:
                guide.Step += ", a new week";
                guide.SkipTo(NextMonday());
                break;
            case 3:
                ChallengeBoss(guide);
                break;
            case 4 when !answersFail:
                guide.Step += ", a change behind the page";
                guide.Changes.CheckAny(chance);
                break;
            default:
                LookElsewhere(guide);
                break;
        }
    }

    internal static long NextMonday()
    {
        const int days = 7;
        var today = new GameDay(Client.System.NowTimeStamp);
        return today.End + (days - today.Weekday) * GameDay.Length;
    }

    /// <summary>Sends the heroes against the boss and leaves them to it.</summary>
    static void ChallengeBoss(Guide guide)
    {
        if (FightGate.RefusalOf(FightStep.ChallengeBoss) is not null || !IsFree || Entry("adventure") is not { } adventure)
            return;
        guide.Step += ", a boss fight on the side";
        guide.Press(adventure);
        guide.Seconds(1);
        if (Find("fight") is not { } fight)
            return;
        guide.Press(fight);
        guide.Seconds(1);
        if (Entry("home") is { } home)
            guide.Press(home);
    }

    /// <summary>Covers the screen by another menu and comes back with the back key.</summary>
    void LookElsewhere(Guide guide)
    {
        guide.RandomTrouble = null; // A refused question would leave the screen empty.
        Pointers.Selected = null; // The press on the way would end an edit, and a typed level changes a list.
        guide.AwaitAnswers(); // The last tap may be about to change the screen.
        guide.Seconds(1);
        if (!IsFree || UI.Dialog.CurrentDialog == UIType.None && (GameUIInterface.IsInGameSight || guide.IsOpen<MainUI>()))
            return;
        var level = UI.Dialog.CurrentStack;
        var before = Read();
        var missing = MissingAfterLook(guide, level, before);
        if (missing.Count > 0 && answersFail)
        {
            before = Read(); // What a refused answer had left out is here now, so only a second look can tell.
            missing = MissingAfterLook(guide, level, before);
        }
        if (missing.Count > 0)
            guide.Report($"{Front()?.GetType().Name} came back without {string.Join(", ", missing.Take(5).Select(Sight.Quote))}. Now: {string.Join(", ", Read().Except(before).Take(8).Select(Sight.Quote))}");
    }

    /// <summary>Leaves the level for another menu. Returns what it showed before and doesn't show again; nothing if there was no way there or back.</summary>
    List<string> MissingAfterLook(Guide guide, UIStack level, HashSet<string> before)
    {
        var ways = Guide.Tappable().FindAll(target => IsWayElsewhere(target.Object));
        if (ways.Count == 0)
            return [];
        var (way, point) = ways[chance.Next(ways.Count)];
        guide.Step += $", a look elsewhere by {Sight.NameOf(way)}";
        guide.Press(point);
        guide.Seconds(1.5f);
        if (UI.Dialog.CurrentMenu == level.Menu && UI.Dialog.CurrentStack == level)
            return [];
        for (var i = 0; i < MostWayBack && IsBelow(level); i++)
        {
            guide.Strike(Key.Escape);
            guide.Seconds(.7f);
        }
        if (UI.Dialog.CurrentStack != level)
            return [];
        List<string> missing = [];
        for (var end = Time.RealNow + Refill; Time.RealNow < end && (missing = [.. before.Except(Read())]).Count > 0; guide.Frames(10))
            if (UI.Dialog.CurrentStack != level)
                return [];
        return missing;
    }

    static bool IsFree => Client.IsInited && UI.Help.CurrentHelp == UIType.None && !Client.Script.IsScriptRunning && !LoadingBar.IsShowing && !Scenes.Find<NoticeTip>();

    static bool IsWayElsewhere(SceneObject control) =>
        control.GetAbove<BottomBoard>() && control.Name is not ("home" or "adventure") || control.Get<ItemGetWayListItem>() || control.Get<TaskGoToButton>();

    static bool IsBelow(UIStack level) => UI.Dialog.CurrentStack != level && UI.Dialog.DialogStack.Contains(level);

    static Vector2? Entry(string name) => BottomBoard.instance is var bar && bar ? Find(name, bar.Object) : null;

    static Vector2? Find(string name, SceneObject? within = null)
    {
        var found = Guide.Tappable().FindAll(target => target.Object.Name == name && (!within || target.Object.Place.IsBelow(within.Place)));
        return found.Count > 0 ? found[0].Point : null;
    }

    static BaseUI? Front() => UI.Dialog.GetBaseUI(UI.Dialog.CurrentDialog != UIType.None ? UI.Dialog.CurrentDialog : UI.Dialog.CurrentMenu);

    /// <summary>
    /// The labels that tell what the screen is about. Numbers change by themselves, the buttons of an opened panel go with it, and lists scroll
    /// back to their start, or to all their entries, so that neither a list nor what is written over it counts.
    /// </summary>
    static HashSet<string> Read()
    {
        if (Front() is not { } screen)
            return [];
        // Lists in the rows of another one may lie out of sight, behind what is written above it.
        var lists = screen.Object.GetAllBelow<ScrollView>().FindAll(list => !list.Place.Parent!.Object.GetAbove<ScrollView>())
            .ConvertAll(list => Sight.AreaOf(list.Object));
        return
        [
            .. from text in screen.Object.GetAllBelow<Text>()
               where text.IsEnabled && Sight.IsVisible(text) && !text.Object.GetAbove<ScrollView>() && !text.Object.GetAbove<Control>() && !text.Object.GetAbove<CommonDisableSelf>()
               where !PageReading.IsPassing(text.Object)
               where !text.Object.GetAbove<Podium>() // Other players rise and fall meanwhile.
               where !lists.Exists(list => list.Contains(Sight.AreaOf(text.Object).Center))
               let label = Sight.Plain(text.Value).Split('（', '(')[0] // In brackets stands how far something has come.
               where label != "" && !label.Any(char.IsAsciiDigit) && !label.EndsWith("...")
               select label,
        ];
    }
}
