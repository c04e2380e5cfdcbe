using GameUI;

namespace Tests;

/// <summary>The button that skips a lesson, beside the hand that gives it.</summary>
public sealed class SkipButtonTests : ClientTest
{
    [Theory]
    [InlineData(200, 400)]
    [InlineData(900, 0)]
    public void The_skip_button_keeps_off_what_the_hand_shows_and_then_stands_still(float width, float x)
    {
        TutorialSkipTip.Show(SkipTutotialType.SkipTurial);
        Frames(3);
        var button = UI.Tip.GetBaseUI<TutorialSkipTip>(TutorialSkipTip.ThisInfo.Type)!.button;
        var home = button.Position;
        var target = SceneObject.NewRect("target", UI.Dialog.GetLayer(0));
        target.Rect!.AnchorMin = target.Rect.AnchorMax = new(.5f, 1);
        target.Rect.Size = new(width, 120);
        target.Rect.AnchoredPosition = new(x, -300);

        StoryGuideDialog.Show(new() { OnlyFinger = true, LitTarget = target });
        Frames(10);
        Assert.False(StoryGuideDialog.Ins!.IsOver(button));
        var aside = button.Position;
        Assert.NotEqual(home, aside);
        Frames();
        Assert.Equal(aside, button.Position);

        UI.Help.CloseUI();
        TutorialSkipTip.Close();
        Frames(3);
        Assert.Equal(home, button.Position);
    }
}
