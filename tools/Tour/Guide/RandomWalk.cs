using GameClient;
using GameUI;
using Server.Game;

namespace Tour;

/// <summary>
/// Taps whatever shows, as an impatient player would. Now and then it signs out on the screen that is open, lets another account
/// play for a while, and comes back hours later. The same seed takes the same way.
/// </summary>
/// <param name="troublePercent">The share of requests that the server refuses or cuts off.</param>
/// <param name="isNew">Whether the new player plays most of the time and the grown one visits, or the other way round.</param>
sealed class RandomWalk(int seed, int steps, int troublePercent, bool isNew) : IFeature
{
    /// <summary>Unlike the account "new" this one keeps its progress, so that a loss would show.</summary>
    const string Newcomer = "newcomer";

    /// <summary>Game seconds in which something must become tappable again; a lost request takes 20.</summary>
    const float LongestWait = 180;

    /// <summary>After this many steps among the same screens the player counts as locked in.</summary>
    const int LongestStay = 400;

    /// <summary>After this many, curiosity gives way to chance, because it spurns the buttons that lead to what is well known.</summary>
    const int BoringStay = 100;

    /// <summary>Steps within which a closed screen has gone.</summary>
    const int LongestFarewell = 8;

    const float FightSeconds = 15;
    const int SessionSteps = 700;
    const int VisitSteps = 40;
    const int StepsPerInterruption = 15;

    static readonly Key[] keys = [Key.Left, Key.Right, Key.Up, Key.Down, Key.Return, Key.Escape];
    static readonly string[] words = ["", "1", "99999999999", "-3", "阿福", "XIAOZHONG", "<color=red>", "晓城的桃花一年比一年开得早，茶楼里的人也一年比一年多"];

    readonly Random chance = new(seed);
    readonly Random serverChance = new(seed);

    readonly Curiosity curiosity = new();
    readonly Interruptions interruptions = new(new(seed), answersFail: troublePercent > 0);

    string screens = "";
    int stay, astray;

    public string? Account => null;

    /// <summary>A walk that leads the way into its feature. The random taps begin at one of its pictures.</summary>
    public IFeature? Approach { get; init; }

    public void Walk(Guide guide)
    {
        var (player, visitor) = isNew ? (Newcomer, Server.Accounts.Grown) : (Server.Accounts.Grown, Newcomer);
        if (Approach is null)
        {
            guide.PlaysTutorial = true;
            guide.SignIn(player, toCity: false);
        }
        else
        {
            guide.Follow(Approach, isFarEnough: () => chance.Next(5) == 0 && Client.IsInited);
            player = guide.Account ?? player;
            if (!Client.IsInited || guide.Account is null)
                guide.SignIn(player, toCity: false);
        }
        for (var done = 0; done < steps; done += SessionSteps)
        {
            if (done > 0)
            {
                guide.CompareWithServer();
                guide.SignIn(visitor, toCity: false);
                Play(guide, VisitSteps, step => $"step {step} of the visit after step {done}");
                guide.SignIn(player, toCity: false);
                guide.SkipHours(chance.Next(1, 30));
            }
            Play(guide, Math.Min(SessionSteps, steps - done), step => $"step {done + step}");
            guide.AwaitAnswers();
        }
    }

    void Play(Guide guide, int count, Func<int, string> nameOfStep)
    {
        for (var step = 1; step <= count; step++)
        {
            guide.Step = $"{nameOfStep(step)} of --random {seed}";
            guide.RandomTrouble = NextTrouble;
            if (step % StepsPerInterruption == 0 && Client.IsInited)
                interruptions.Come(guide);
            else
                Act(guide);
            guide.Frames(chance.Next(4) == 0 ? chance.Next(1, 6) : chance.Next(10, 40));
            guide.RandomTrouble = null;
            if (!Client.IsInited)
                guide.SignInAgain(toCity: false);
            CheckWayOut();
            CheckStack();
        }
    }

    Trouble NextTrouble() => serverChance.Next(100) >= troublePercent ? Trouble.None : serverChance.Next(6) switch
    {
        0 => Trouble.CutOff,
        1 => Trouble.AnswerLost,
        _ => Trouble.Refused,
    };

    /// <summary>A screen that the navigation has lost can't be closed any more.</summary>
    void CheckStack()
    {
        var known = UI.Dialog.CurrentStack.GetTypeList();
        var lost = UI.Dialog.BaseUIList.Where(screen => screen.Value && screen.Value.Object.ActiveInTree && !known.Contains(screen.Key)).ToList();
        astray = lost.Count == 0 ? 0 : astray + 1;
        if (astray > LongestFarewell)
            throw new WalkFailure($"{string.Join(", ", lost.Select(screen => screen.Key))} still shows, but the way back knows only {string.Join(", ", known)}.");
    }

    void CheckWayOut()
    {
        var now = string.Join(", ", Guide.OpenScreens().Where(screen => screen is not TipUI).Select(screen => screen.GetType().Name));
        stay = now == screens ? stay + 1 : 0;
        screens = now;
        if (stay > LongestStay)
            throw new WalkFailure($"{LongestStay} steps have not led out of {screens}.");
    }

    /// <summary>Whether the game was asking if it should end.</summary>
    static bool DeclinesToQuit()
    {
        if (Scenes.Find<NoticeTip>() is not { } notice || !notice.labText.Value.Contains("退出游戏"))
            return false;
        notice.NoButton();
        return true;
    }

    void Act(Guide guide)
    {
        if (DeclinesToQuit())
            return;

        // Fights take longer than this player's patience, and most buildings lie outside the picture.
        if (Client.Game.Mode is not (GameMode.None or GameMode.Campaign) || guide.IsOpen<FightBossBoard>() || guide.IsOpen<AdventurePlayBoard>())
            guide.Seconds(chance.Next(8) == 0 ? FightSeconds : 0);
        else if (guide.IsOpen<MainUI>() && chance.Next(3) == 0)
            BackGroundMovement.instance!.SetPosition(chance.NextSingle(), instant: true);
        if (!Client.IsInited)
            return;

        List<(SceneObject Object, Vector2 Point)> targets = [];
        for (var end = Time.RealNow + LongestWait; (targets = Guide.Tappable()).Count == 0; guide.Frames(20))
            if (Time.RealNow > end)
                throw new WalkFailure($"Nothing could be tapped for {LongestWait} s.");

        var choice = curiosity.Choose(screens, targets.ConvertAll(one => one.Object), chance);
        var (target, point) = targets[stay < BoringStay ? choice : chance.Next(targets.Count)];
        switch (chance.Next(20))
        {
            case 0:
                guide.Step += $", swipe from {NameOf(target)}";
                guide.Swipe(point, new(chance.Next(App.Width), chance.Next(App.Height)));
                break;
            case 1:
            case 2 or 3 or 4 when App.Television:
                var key = keys[chance.Next(keys.Length)];
                guide.Step += $", key {key}";
                guide.Strike(key);
                break;
            case 5:
                guide.Step += $", held {NameOf(target)}";
                guide.Press(point, seconds: chance.NextSingle() * 2);
                break;
            case 6 or 7:
                guide.Step += $", two taps on {NameOf(target)}";
                guide.Press(point);
                guide.Frames(chance.Next(1, 20));
                guide.Press(point);
                break;
            case 8 or 9 or 10:
                guide.WhileServerIsBusy(() => Hurry(guide, (target, point)));
                break;
            default:
                curiosity.NoteTap(target);
                Tap(guide, (target, point));
                break;
        }
    }

    void Tap(Guide guide, (SceneObject Object, Vector2 Point) target)
    {
        guide.Step += $", tap on {NameOf(target.Object)}";
        guide.Press(target.Point);
        if (target.Object && target.Object.Get<TextInput>())
            Input.Feed(words[chance.Next(words.Length)]);
    }

    /// <summary>Presses one thing after the other before the first has been answered.</summary>
    void Hurry(Guide guide, (SceneObject Object, Vector2 Point) target)
    {
        guide.Step += ", in a hurry";
        Tap(guide, target);
        for (var left = chance.Next(1, 5); left > 0; left--)
        {
            guide.Frames(chance.Next(1, 25));
            if (DeclinesToQuit() || Guide.Tappable() is not { Count: > 0 } targets)
                continue;
            target = targets[chance.Next(targets.Count)];
            switch (chance.Next(40))
            {
                case 0 when Client.IsInited:
                    guide.Step += ", sign-out";
                    Client.Login.Logout();
                    return;
                case < 6:
                    guide.Step += ", back";
                    guide.Strike(Key.Escape);
                    break;
                case < 10:
                    guide.Step += $", back while holding {NameOf(target.Object)}";
                    guide.Press(target.Point, chance.NextSingle(), () => guide.Strike(Key.Escape));
                    break;
                default:
                    Tap(guide, target);
                    break;
            }
        }
    }

    static string NameOf(SceneObject control) => $"{Sight.PathOf(control)} {Sight.NameOf(control)}";
}
