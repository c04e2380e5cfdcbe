/*
 * Checks two widgets by changing the data behind them and reading their labels, sprites and
 * slider. The portrait has to tell the signed-in player from others, and the bar has to tell its
 * first target from later ones.
 */
using GameClient;
using GameUI;

namespace Tests;

public sealed class PlayerWidgetTests : SignedInTest
{
    [Fact]
    public void Portraits_follow_only_the_player_of_this_game()
    {
        CommonPlayerIcon Icon(PlayerInfo? player)
        {
            var icon = Resources.Load<SceneObject>("UI/Parts/PlayerIcon")!.Clone().Get<CommonPlayerIcon>()!;
            icon.SetData(player);
            return icon;
        }

        var other = new PlayerInfo();
        other.InitInfo("""{"ID":"1_9","AvatarID":31804,"FrameID":31903,"Nickname":"寒江雪","Level":58}""");
        // The first icon gets the result of DumpInfo and not Client.Me itself, yet it must follow
        // later changes to Client.Me; the icon of the other player must stay at 58.
        var (mine, others, nobody) = (Icon(Client.Me.DumpInfo()), Icon(other), Icon(null));
        Assert.Equal(("62", "58", 0), (mine.labLevel!.Value, others.labLevel!.Value, nobody.groIcon!.Alpha));
        Assert.Equal("Icon_HeadFrame_31903", others.sprFrame!.Sprite!.Name);

        Client.Me.AvatarID = 31801;
        Client.Me.Level.SetLevel(63, 0);
        Assert.Equal(("63", "58"), (mine.labLevel.Value, others.labLevel.Value));
        Assert.Equal("Icon_Head_31801", mine.imgIcon!.Sprite!.Name);
    }

    [Fact]
    public void The_bar_jumps_at_first_and_slides_from_then_on()
    {
        var bar = new SceneObject("Bar").Add<CommonExpBar>();
        bar.slider = bar.Object.Add<Slider>();
        bar.SetTarget(1, .25f);
        // Read before any frame has run, so the first target is set directly. After the next one,
        // three frames leave the slider between .25 and .75, and a second brings it to the end.
        Assert.Equal(.25f, bar.slider.Value);
        bar.SetTarget(1, .75f);
        Frames(3);
        Assert.InRange(bar.slider.Value, .26f, .74f);
        Seconds(1);
        Assert.Equal(.75f, bar.slider.Value);
        bar.SetTarget(2, 1);
        Seconds(1);
        Assert.Equal(1, bar.slider.Value);
    }
}
