/*
 * Plays the main story at four places, each reached by writing a task's ID on the server instead
 * of playing up to it. ClaimAndListen uses the task screen, ClaimOverTheFight the adventure
 * screen, and Ending claims the last tasks until no main task is left. Listen is shared by all
 * three and taps a talk through to its end. OtherDialogs shows two further dialogs directly and
 * needs the city on screen, where Ending leaves the player.
 */
using GameClient;
using GameUI;
using Server.Game;

namespace Tour;

/// <summary>Claims story tasks on the task screen and over the fight, hears and skips talks, and reaches the story's end.</summary>
sealed class Story : IFeature
{
    const int LittleBell = 8901;

    /// <summary>
    /// The client's view of the current task; it throws when there is none, so it can't be used
    /// after the story's end.
    /// </summary>
    static string Step => Client.MainTask.CurTaskInfo!.CurTaskData.ID;

    public void Walk(Guide guide)
    {
        ClaimAndListen(guide);
        ClaimOverTheFight(guide);
        Ending(guide);
        OtherDialogs(guide);
    }

    /// <summary>
    /// Overwrites the current task with a step such as "1-13", whatever the player has done before.
    /// </summary>
    static void StartAt(Guide guide, string step) => guide.OnServer(player => player.State.Object("MainTask")["TaskId"] = step);

    static void Listen(Guide guide)
    {
        guide.Expect<MainStoryDialog>();
        // The number of lines doesn't matter: the middle of the screen is tapped until the dialog
        // is gone. Checking that it is open first keeps a missing talk from passing as a finished
        // one.
        while (guide.IsOpen<MainStoryDialog>())
            guide.TapAt(.5f, .5f);
    }

    static void ClaimAndListen(Guide guide)
    {
        StartAt(guide, "0-1");
        guide.Tap("tasks");
        guide.Picture("Completed");
        guide.Tap(guide.Cell<MainTaskItem>("第一声钟"));
        guide.ExpectNoText("任务需求");
        guide.Tap("claim");
        guide.CloseRewards();
        guide.Expect<MainStoryDialog>();

        // A talk that was left in the middle can be heard again.
        guide.SignInAgain();
        guide.BackToCity();
        guide.Tap("tasks");
        guide.Tap("前往", within: guide.Cell<MainTaskItem>("有伴同行"));
        guide.Seconds(2);
        guide.TapAt(.5f, .5f);
        guide.Picture("Talk");
        // This talk is skipped, while the one after the claim is heard line by line.
        guide.Tap("跳过");
        guide.Tap("claim");
        guide.CloseRewards();
        guide.ExpectText("芦花里有笛声");
        Listen(guide);
        guide.ExpectEqual("1-1", Step);
        guide.BackToCity();
    }

    static void ClaimOverTheFight(Guide guide)
    {
        StartAt(guide, "1-13");
        guide.Tap("adventure");
        guide.Picture("Box");
        guide.Tap("掉落");
        guide.ExpectText("/分钟");
        guide.Picture("Drops");
        guide.Tap("主线");
        guide.Tap("story");
        guide.CloseRewards();
        guide.Expect<MainStoryDialog>();
        guide.Picture("TalkOverTheFight");
        Listen(guide);
        guide.ExpectText("给英雄升星1次");
        // Unfolds the task's description over the fight; the same button folds it again after the
        // picture.
        guide.Tap("details");
        guide.ExpectText("更上一颗星");
        guide.Picture("Unfolded");
        guide.Tap("details");
        guide.BackToCity();
        guide.Tap("tasks");
        guide.Tap("前往", within: guide.Cell<MainTaskItem>("更上一颗星"));
        guide.Expect<CharacterBoard>();
        guide.BackToCity();
    }

    static void Ending(Guide guide)
    {
        // The cleared level goes with the late step 8-11, which would otherwise stand beside the
        // progress of a beginner.
        guide.OnServer(player => player.State.Object("Campaign")["ClearLevel"] = 1080);
        StartAt(guide, "8-11");
        guide.Tap("tasks");
        guide.Tap("claim", within: guide.Cell<MainTaskItem>("高朋满座"));
        guide.CloseRewards();
        // This claim brings no talk. Only the next one starts the ending.
        guide.ExpectClosed<MainStoryDialog>();
        guide.Tap("claim");
        guide.CloseRewards();
        // Two lines are tapped away with pauses, so that the picture shows the third; Listen then
        // hears the rest.
        for (var line = 0; line < 2; line++)
        {
            guide.Seconds(2);
            guide.TapAt(.5f, .5f);
        }
        guide.Picture("Ending");
        Listen(guide);

        // The last reward waits for a player who leaves before claiming it.
        guide.SignInAgain();
        guide.Tap("tasks");
        guide.Tap("claim");
        guide.CloseRewards();
        guide.ExpectClosed<MainStoryDialog>();
        // Tasks of other kinds may remain in the list, so only main tasks are looked for.
        guide.Expect(!Client.MainTask.NowTaskList().Exists(task => task.CurTaskData.IsMainTask));
        guide.BackToCity();
    }

    static void OtherDialogs(Guide guide)
    {
        var line = new HelpParams { HeroID = LittleBell, Content = "叮！今天的事写在这里。", Next = UI.Help.CloseUI };
        guide.Screen("Errand", () => StoryDialog.Show(line), UI.Help.CloseUI);

        // The same line is used again, now with an anchor, a target and a finger for the guiding
        // dialog. The target is the city's task button, which has to be on screen to be found.
        line.isLeft = line.isAutoLocation = true;
        line.ShowAnchor = new(.5f, .2f);
        line.traTarget = guide.Find("task").Place;
        line.FingerSize = 120;
        StoryGuideDialog.Show(line);
        guide.Seconds(3);
        guide.Picture("Finger");
        guide.Tap("fingerClick");
        guide.ExpectClosed<StoryGuideDialog>();
    }
}
