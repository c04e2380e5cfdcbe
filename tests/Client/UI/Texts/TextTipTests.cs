/*
 * Checks that a new message restarts the tip's time: 88 frames after the second it is opaque,
 * after 120 half faded, after 152 hidden, all with Time.Scale at 0.
 */
using GameUI;

namespace Tests;

public class TextTipTests : ClientTest
{
    [Fact]
    public void The_last_message_shows_for_its_whole_time_even_when_the_game_stands_still()
    {
        Time.Scale = 0;
        TextTip.Show("一");
        Frames(60);
        TextTip.Show("二");
        var tip = UI.Tip.GetBaseUI<TextTip>(UIType.Tip_Text)!;
        Frames(88);
        Assert.Equal(("二", 1), (tip.labTipText.Value, tip.Group.Alpha));
        Frames(32);
        Assert.Equal(.5f, tip.Group.Alpha, .02);
        Frames(32);
        Assert.False(tip.Object.Active);

        TextTip.Show("三");
        Assert.True(tip.Object.Active);
    }
}
