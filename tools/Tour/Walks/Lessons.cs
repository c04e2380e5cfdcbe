/*
 * Checks the guided lessons by putting a player's progress straight into the server's state and
 * then following the hand. Walk plays the chest lesson first, with ReadInPeace watching the text
 * meanwhile, and then calls Visit for one board after another with a rising task number. The taps
 * themselves are left to FirstHour.Follow; the code here decides when a lesson is reached, done or
 * over.
 */
using GameClient;
using GameUI;
using Server.Game;

namespace Tour;

/// <summary>The lessons that come after <see cref="FirstHour"/>: the first full chest, and the way to each later feature.</summary>
sealed class Lessons : IFeature
{
    /// <summary>
    /// Bounds the loop in Visit, so that a hand which never leads to the board ends in a failed
    /// check and not in an endless walk.
    /// </summary>
    const int MostTaps = 8;

    public void Walk(Guide guide)
    {
        guide.PlaysTutorial = true;
        // The chest lesson needs all three values: a tutorial that has begun, the task 2-2 and one
        // chest to open.
        guide.OnServer(player =>
        {
            player.State.Object("ScriptValue").Object("Tutorial.Start")["Begun"] = true;
            player.State.Object("MainTask")["TaskId"] = "2-2";
            player.State.Object("Campaign")["BoxCount"] = 1;
        });
        guide.Tap("adventure");
        guide.ExpectText("路上攒的宝箱");
        guide.Picture("Chest", seconds: 2);
        ReadInPeace(guide);
        FirstHour.Follow(guide);
        // BoxCount was set to 1 above, so zero shows that the lesson has really opened the chest.
        guide.Expect(() => Client.Campaign.BoxCount == 0);
        guide.BackToCity();

        Visit<EquipBoard>(guide, "2-5");
        Visit<MazeTowerBoard>(guide, "2-17");
        Visit<ConquestBoard>(guide, "3-6");
        Visit<GuildBoard>(guide, "3-9");
        Visit<RingTaskBoard>(guide, "4-1");
        Visit<MineBoard>(guide, "4-2");
        Visit<ArtifactBoard>(guide, "4-3");
    }

    /// <summary>The line stays where it is, however the heroes run about behind it.</summary>
    static void ReadInPeace(Guide guide)
    {
        var line = StoryGuideDialog.Ins!.traWord;
        var place = line.AnchorMin;
        // Eight looks, one second apart, are compared with the first place and not with the look
        // before, so a slow drift adds up and is noticed.
        for (var seconds = 0; seconds < 8; seconds++)
        {
            guide.Seconds(1);
            guide.Expect(Vector2.Distance(place, line.AnchorMin) < .01f, "the line to stay while it is read");
        }
    }

    /// <summary>
    /// Sets the task on the server and follows the hand until the board T is open. A way may take
    /// several taps, and a board that is open already takes none.
    /// </summary>
    static void Visit<T>(Guide guide, string step) where T : BaseUI
    {
        guide.OnServer(player => player.State.Object("MainTask")["TaskId"] = step);
        for (var taps = 0; taps < MostTaps && !guide.IsOpen<T>(); taps++)
        {
            guide.Expect<StoryGuideDialog>();
            guide.Picture($"Hand{step}", seconds: 2);
            FirstHour.Follow(guide);
            guide.Seconds(1);
        }
        guide.Expect<T>();
        // Of the boards visited here, this one has a second lesson inside, which must lead on to
        // IntensifyPage.
        if (typeof(T) == typeof(EquipBoard))
        {
            guide.ExpectText("强化在这一页");
            FirstHour.Follow(guide);
            guide.Expect(() => IntensifyPage.Instance);
        }

        // The hand shows each way only once.
        guide.BackToCity();
        // Gives a repeated lesson the time to appear before its absence is checked.
        guide.Seconds(2);
        guide.ExpectClosed<StoryGuideDialog>();
    }
}
