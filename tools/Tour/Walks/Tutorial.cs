/*
 * Tries the ways out of the tutorial: each part signs in, waits for a certain moment and then
 * signs in again or presses skip. SkipPrologue ends with the main story dialog open in a new
 * account's first lesson, and the part called after it goes on from there, so these calls in Walk
 * belong together in pairs. Only LeavePrologue stands by itself.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>Skipping the prologue and a lesson, and leaving the game in the middle of each. <see cref="FirstHour"/> plays them through.</summary>
sealed class Tutorial : IFeature
{
    public string? Account => null;

    public void Walk(Guide guide)
    {
        // Set before the first sign-in, so that it holds for all the accounts below.
        guide.PlaysTutorial = true;
        LeavePrologue(guide);
        // The two calls skip at different moments, once during the poem and once during the
        // story's talk.
        SkipPrologue(guide, "阿早", () => guide.IsOpen<AdventurePoemDialog>());
        SleepInLesson(guide);
        SkipPrologue(guide, "阿晚", () => guide.IsOpen<StoryGuideDialog>());
        LeaveAndSkipLesson(guide);
        guide.Screen("Finger", () => HelpFingerTip.Show(new() { ShowAnchor = new(.5f, .5f) }), UI.Help.CloseUI);
    }

    /// <summary>
    /// On television the menu key takes the place of the button.
    /// </summary>
    static void Skip(Guide guide)
    {
        if (App.Television)
            guide.Press(Key.Menu);
        else
            guide.Tap("skip");
    }

    static void LeavePrologue(Guide guide)
    {
        guide.SignIn("阿晓", toCity: false);
        guide.Until(() => guide.IsOpen<StoryGuideDialog>());
        // The account left in the middle of the prologue must come back to the choice of a hero,
        // without the tip for skipping.
        guide.SignInAgain(toCity: false);
        guide.Expect<ChooseHeroBoard>();
        guide.ExpectClosed<TutorialSkipTip>();
        guide.Tap("female");

        guide.SignIn("阿晨", toCity: false);
        guide.Until(() => guide.IsOpen<StoryGuideDialog>());
        // Another account follows straight on one that is still in its prologue. It must get its
        // usual greeting and city, with nothing of the prologue left over.
        guide.SignIn("grown", toCity: false);
        guide.ExpectGreeting<NoticeDialog>();
        guide.BackToCity();
        guide.Find("历练坛");
    }

    /// <summary>
    /// The caller's moment decides where the prologue is cut off. From there on the way is the
    /// same: choose a hero, wait until the client has one, and arrive at the main story.
    /// </summary>
    static void SkipPrologue(Guide guide, string account, Func<bool> moment)
    {
        guide.SignIn(account, toCity: false);
        guide.Until(moment);
        guide.Seconds(1);
        Skip(guide);
        guide.Until(() => guide.IsOpen<ChooseHeroBoard>() && !LoadingBar.IsShowing);
        guide.Picture("Skipped", seconds: 3);
        guide.Tap("踏上旅程");
        guide.Until(() => Client.Me.MyHerosCount > 0 && !LoadingBar.IsShowing);
        guide.Expect<MainStoryDialog>();
    }

    /// <summary>What the heroes find counts from the first night on.</summary>
    static void SleepInLesson(Guide guide)
    {
        // The number of lines does not matter, as the middle is tapped until the dialog has
        // closed, and not at all if it is closed already.
        while (guide.IsOpen<MainStoryDialog>())
            guide.TapAt(.5f, .5f);
        guide.Expect<StoryGuideDialog>();
        // A full NoteInterval passes before the logout, and the hour is skipped between logout and
        // sign-in. The hour so falls into the time away, for which the reward dialog is expected.
        guide.Seconds(Sleep.NoteInterval);
        Client.Login.Logout();
        guide.SkipHours(1);
        guide.SignInAgain(toCity: false);
        guide.ExpectText("「历险」在这儿");
        guide.Seconds(1);
        FirstHour.Follow(guide);
        guide.ExpectGreeting<HookRewardDialog>();
        guide.Picture("Night");
    }

    static void LeaveAndSkipLesson(Guide guide)
    {
        guide.Seconds(1); // The server hears that the talk has begun.
        // Signing in again must lead back to the same hint of the lesson and not past it.
        guide.SignInAgain(toCity: false);
        guide.ExpectText("「历险」在这儿");
        guide.Seconds(1);
        FirstHour.Follow(guide);
        guide.ExpectText("把大妖叫出来");
        guide.Picture("Hand", seconds: 2);

        // The hand comes back when the server refuses what it has pointed at.
        guide.RefuseNext("Campaign.FightBoss");
        FirstHour.Follow(guide);
        guide.Expect<StoryGuideDialog>();
        Skip(guide);
        guide.Seconds(2);
        guide.ExpectClosed<StoryGuideDialog>();
        // The closed dialog alone would not show that the lesson's script has ended as well.
        guide.Expect(!Client.Script.IsScriptRunning);

        guide.SignInAgain();
        guide.Tap("adventure");
        // Time for a lesson to open its dialog if the skip had not lasted beyond the sign-in; a
        // check made at once could pass too early.
        guide.Seconds(2);
        guide.ExpectClosed<StoryGuideDialog>();
    }
}
