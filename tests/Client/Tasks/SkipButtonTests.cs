/*
 * Watches where the skip button stands while the tutorial's hand points at something. PointAt lays
 * a target into a dialog layer and shows the guide with only the finger. The tests compare the
 * button's place before, during and after, and let frames pass so that it can move.
 */
using GameUI;

namespace Tests;

/// <summary>The button that skips a lesson, beside the hand that gives it.</summary>
public sealed class SkipButtonTests : ClientTest
{
    static RectPlace Button => UI.Tip.GetBaseUI<TutorialSkipTip>(TutorialSkipTip.ThisInfo.Type)!.button;

    void PointAt(Vector2 at, float width)
    {
        var target = SceneObject.NewRect("target", UI.Dialog.GetLayer(0));
        // Anchored to the middle of the top edge, so a y of -300 lies 300 below it and an x of 0
        // is centred.
        target.Rect!.AnchorMin = target.Rect.AnchorMax = new(.5f, 1);
        target.Rect.Size = new(width, 120);
        target.Rect.AnchoredPosition = at;
        StoryGuideDialog.Show(new() { OnlyFinger = true, LitTarget = target });
        Frames(10);
    }

    [Theory]
    [InlineData(200, 400)]
    [InlineData(900, 0)]
    public void The_skip_button_keeps_off_what_the_hand_shows_and_then_stands_still(float width, float x)
    {
        TutorialSkipTip.Show(SkipTutotialType.SkipTurial);
        Frames(3);
        var home = Button.Position;
        PointAt(new(x, -300), width);
        Assert.False(StoryGuideDialog.Ins!.IsOver(Button));
        var aside = Button.Position;
        Assert.NotEqual(home, aside);
        // A further frame must not make the button dodge from the place it has just dodged to.
        Frames();
        Assert.Equal(aside, Button.Position);

        UI.Help.CloseUI();
        TutorialSkipTip.Close();
        Frames(3);
        Assert.Equal(home, Button.Position);
    }

    [Fact]
    public void The_skip_button_does_not_wander_off_from_one_wide_target_to_the_next()
    {
        TutorialSkipTip.Show(SkipTutotialType.SkipTurial);
        Frames(3);
        var height = Button.Position.Y;
        PointAt(new(0, -300), 900);
        Assert.NotEqual(height, Button.Position.Y);
        // This target is 300 lower and leaves the first height free, so the button must be back
        // there.
        PointAt(new(0, -600), 900);
        Assert.Equal(height, Button.Position.Y);
    }
}
