/*
 * Plays a fresh account by reacting to the screen instead of following a script. After registering
 * and the prologue, Walk repeats Act until the main task reaches the final step, and Act does at
 * most one kind of thing per call, chosen by what is open. What it can't handle yet is left for
 * the next call, so no branch has to wait for its screen. Only two things are remembered between
 * calls: the steps already pictured and whether a defeat calls for training.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>
/// A new player's road from registering to the first trial, without being given anything. The player follows the hand, closes
/// what comes up, presses the fight button, and repeats what the hand has taught: new heroes join the team, and pills are used.
/// </summary>
sealed class FirstHour : IFeature
{
    /// <summary>
    /// Reaching this step ends the walk; the step itself is not played.
    /// </summary>
    const string StepAfterTheRoad = "2-2";
    const float MostSecondsForAStep = 600;
    /// <summary>
    /// Limits the pills for one hero in one round of training, even if the hero could still rise.
    /// </summary>
    const int MostDrinks = 15;

    /// <summary>The captions that close dialogs, the preferred one first.</summary>
    static readonly string[] Onward = ["领取奖励", "进入下一关", "收下", "知道了", "确定", "继续", "close"];

    readonly HashSet<string> pictured = [];
    /// <summary>
    /// Set by a defeat and cleared as soon as training starts, so one defeat leads to one round.
    /// </summary>
    bool needsTraining;

    public string? Account => null;

    static MainTaskInfo Task => Client.MainTask.CurTaskInfo!;
    static string Step => Task.CurTaskData.ID;

    public void Walk(Guide guide)
    {
        Register(guide);
        Prologue(guide);
        while (Step != StepAfterTheRoad)
        {
            // Keeps the step as it was, because Step reads the live task and changes as soon as
            // the task moves on. The inner loop ends on that change and the next step gets its own
            // deadline.
            var step = guide.Step = Step;
            var end = Time.RealNow + MostSecondsForAStep;
            while (Step == step)
            {
                guide.Expect(Time.RealNow < end, "the step to be done in ten minutes");
                Act(guide);
            }
        }
    }

    static void Register(Guide guide)
    {
        guide.Expect<LoginUI>(30);
        guide.Tap("注册账号");
        guide.Type("inputAccount", "xiaozhou");
        guide.Type("inputPassword", "secret123");
        guide.Type("inputRepeat", "secret123");
        guide.Tap("注册并登录");
        guide.Expect<BindCardUI>();
        // Closes the card binding page, so that the walk goes on without binding one.
        guide.Back();
        guide.Tap("同意");
        guide.Tap("知道了");
        guide.Tap("开始游戏");
    }

    static void Prologue(Guide guide)
    {
        guide.Until(() => guide.IsOpen<AdventurePoemDialog>() && !LoadingBar.IsShowing);
        guide.Picture("Poem", seconds: 3);
        // Has no end condition of its own: the lines go on until the black screen comes up instead
        // of another story line.
        for (var line = 1; ; line++)
        {
            guide.Until(() => guide.IsOpen<StoryGuideDialog>() || guide.IsOpen<BlackScreen_Tutorial>());
            if (guide.IsOpen<BlackScreen_Tutorial>())
                break;
            guide.Picture($"Prologue{line}", seconds: 2);
            Places.ExpectField(guide, "bell");
            Follow(guide);
            if (line == 2)
                guide.Picture("Fight", seconds: 5);
        }
        guide.Picture("Curtain", seconds: 6);
        guide.Tap("登船");
        var board = guide.Expect<ChooseHeroBoard>();
        guide.Until(() => board.GoThis.Active);
        guide.Picture("Choice", seconds: 3);

        // Each layout plays one of the two leads.
        if (App.Television)
            guide.Tap("female");
        guide.Tap("踏上旅程");
        guide.Until(() => Client.Me.MyHerosCount > 0 && !LoadingBar.IsShowing);
    }

    /// <summary>Taps where the hand points, or anywhere for a line without a hand.</summary>
    internal static void Follow(Guide guide)
    {
        var dialog = StoryGuideDialog.Ins!;
        var (bubble, target) = (dialog.Left.txtContent.Object, dialog.fingerClick.Object);
        // Passes at once if the text or the target is out of sight; only when both are visible
        // must their areas not overlap.
        guide.Expect(!bubble.ActiveInTree || !target.ActiveInTree || !Sight.Collide(Sight.AreaOf(bubble), Sight.AreaOf(target)), "the line beside the hand's target");
        if (App.Television)
            guide.Press(Key.Return);
        else if (dialog.fingerClick.Object.Active)
            guide.Tap(dialog.fingerClick);
        else
            guide.TapAt(.5f, .5f);
    }

    /// <summary>
    /// The order of the cases matters, as several can hold at once. The story hand comes before
    /// dialogs and menus, and the plain adventure menu is handled only when nothing lies over it.
    /// </summary>
    void Act(Guide guide)
    {
        // The hand comes a moment after a screen has opened.
        guide.Seconds(1.2f);
        // Nothing is tapped while the loading bar or the help shield is up; the caller's loop
        // simply tries again.
        if (LoadingBar.IsShowing || guide.IsOpen<HelpShield>())
            return;
        if (guide.IsOpen<StoryGuideDialog>())
            FollowHand(guide);
        else if (guide.IsOpen<MainStoryDialog>())
            guide.TapAt(.5f, .5f);
        else if (guide.IsOpen<NoticeTip>())
            guide.Tap("butOK");
        else if (guide.IsOpen<DefeatBoard>())
            TakeDefeat(guide);
        else if (UI.Dialog.CurrentDialog != UIType.None || guide.IsOpen<GetHeroBoard>())
            CloseDialog(guide);
        else if (UI.Dialog.CurrentMenu == UIType.Menu_AdventurePlay)
            GoOn(guide);
        else if (!GameUIInterface.IsInGameSight && !guide.IsOpen<AltarBoard>())
            guide.Tap("adventure");
    }

    void FollowHand(Guide guide)
    {
        guide.Seconds(.8f);
        // Looks again after each pause, because the hand can disappear while the walk waits or
        // takes the picture, and Follow needs its dialog.
        if (!guide.IsOpen<StoryGuideDialog>())
            return;
        // Add returns true only for a step that is new to the set, so each step's hand is pictured
        // once.
        if (pictured.Add(Step))
            guide.Picture($"Hand{Step}");
        if (guide.IsOpen<StoryGuideDialog>())
            Follow(guide);
    }

    static void CloseDialog(Guide guide)
    {
        var sight = new Sight();
        // Does nothing if no known caption is visible yet, for example while a dialog is still
        // moving in.
        if (Array.Find(Onward, word => sight.Find(word, null).Count > 0) is { } caption)
            guide.Tap(caption);
    }

    void TakeDefeat(Guide guide)
    {
        needsTraining = true;
        guide.Tap("继续");
    }

    /// <summary>
    /// Fills the team first, then trains after a defeat, then collects a finished task, and only
    /// then fights. An unfinished campaign task whose boss can't be fought yet matches no case, so
    /// the walk just lets the idle fight run.
    /// </summary>
    void GoOn(Guide guide)
    {
        // The team should hold all heroes up to five: with 3 heroes the target is 3, with 7 it is
        // 5.
        if (Client.Campaign.Team.ActualCount < Math.Min(5, Client.Me.MyHerosCount))
            FillTeam(guide);
        else if (needsTraining)
            Train(guide);
        else if (Task.IsCompleted)
            guide.Tap("story");
        else if (Task.IsCampaignTask && (Client.Campaign.GetNowHookCampaign()!.IsKillBoss || Client.Campaign.MazeCountTime <= 0))
            guide.Tap("fight");
        else if (!Task.IsCampaignTask) // Skills can't outgrow their heroes.
            Train(guide);
    }

    static void FillTeam(Guide guide)
    {
        Tap(guide, "team");
        var team = guide.Expect<FightPrepareBoard>().TeamInfo;
        // Looks up a new cell on each round, since CanFight decides which heroes may still join
        // and the count rises with every one chosen.
        while (team.ActualCount < Math.Min(5, Client.Me.MyHerosCount))
            Tap(guide, guide.Cell<FightHeroItem>(cell => cell.CanFight));
        Tap(guide, "save");
    }

    /// <summary>Raises the team's levels as far as the pills go, as the defeat's advice says.</summary>
    void Train(Guide guide)
    {
        // Cleared before the loop, because the hand can end the training early and the flag must
        // not call for another round then.
        needsTraining = false;
        foreach (var hero in Client.Campaign.Team.Heros.OfType<HeroInfo>().Where(CanLevel))
        {
            Tap(guide, "hero");
            if (guide.IsOpen<StoryGuideDialog>()) // The hand goes on from here.
                return;
            Tap(guide, guide.Cell<HeroListItem>(cell => cell.data == hero.Data));
            Tap(guide, "levelUp");
            // Asks CanLevel again before each pill, so it stops at the level limit or when the
            // pills run out.
            for (var drinks = 0; drinks < MostDrinks && CanLevel(hero); drinks++)
            {
                Tap(guide, "drink");
                guide.Seconds(1);
                if (guide.IsOpen<StoryGuideDialog>())
                    return;
            }
            Tap(guide, "close");
        }
    }

    /// <summary>The idle fight can bring a new level, and its dialogs, at any moment.</summary>
    static void Tap(Guide guide, Element what)
    {
        // Closes such dialogs first, as they would otherwise cover the element about to be tapped.
        while (guide.IsOpen<LevelUpDialog>() || guide.IsOpen<TeamUpDialog>())
            guide.Back();
        guide.Tap(what);
    }

    /// <summary>
    /// A hero may be raised to one level above the player, but not past its own maximum. With the
    /// player at 4 and a maximum of 20 the limit is 5, so a hero at 4 can drink and one at 5 can't.
    /// </summary>
    static bool CanLevel(HeroInfo hero) =>
        hero.Level.Level < Math.Min(Client.Me.Level.Level + 1, hero.Level.MaxLevel) && Client.Bag.GetItems(ItemType.ExpPotion).Count > 0;
}
