/*
 * Plays clips read from text on an object with a child "lid", and compares position, scale, angle
 * and colour at chosen moments. The clips last 1 s and frames are .1 s long, so a number of frames
 * gives a tenth of the clip each. The shared list calls receives both the clip's own call, through
 * Listener, and the player's Finished event, which shows their order.
 */
namespace Tests.Stage;

public class ClipPlayerTests : GameTest
{
    /// <summary>
    /// Under a clip, the first word of a line names the child to change, with "." for the player's
    /// own object. Then come the property and its keys, each a time followed by values.
    /// </summary>
    const string Text = """
        clip open 1 call .5 Open
        lid turn 0 0 0 0 , 1 0 90 0
        . move 0 0 0 0 , 1 0 2 0
        . scale 0 1 , 1 3
        clip glow 1 loop
        . color 0 white , .5 ff0000
        . alpha 0 1 , .5 0
        """;

    readonly Dictionary<string, AnimationClip> clips = [];
    readonly ClipPlayer player;
    readonly List<string> calls = [];

    public ClipPlayerTests()
    {
        ClipFiles.Read(Text, clips);
        var o = new SceneObject("Chest");
        _ = new SceneObject("lid", o.Place);
        o.Place.LocalPosition = new(5, 1, 0);
        player = o.Add<ClipPlayer>();
        player.Clip = clips["open"];
        player.Finished.Add(() => calls.Add("finished"));
        o.Add<Listener>().Calls = calls;
    }

    /// <summary>
    /// The clip finds Open by its name, although the method is private and nothing here calls it.
    /// </summary>
    sealed class Listener : Component
    {
        public List<string> Calls { get; set; } = [];
        void Open() => Calls.Add("open");
    }

    (float, float, float) Moment => (MathF.Round(player.Place.Position.Y, 2), MathF.Round(player.Place.LocalScale.X, 2), MathF.Round(player.Place.Child(0).LocalAngles.Y));

    [Fact]
    public void A_clip_plays_when_shown_and_back_again()
    {
        player.Object.Active = false;
        player.Object.Active = true;
        Frames(5, .1f);
        // Halfway, the move has added 1 to the starting height of 1, the scale is midway from 1 to
        // 3 and the lid has turned 45 of 90 degrees.
        Assert.Equal((2, 2, 45), Moment);
        Assert.True(player.Playing);
        Frames(6, .1f);
        Assert.Equal((3, 3, 90), Moment);
        Assert.False(player.Playing);
        Assert.Equal(["open", "finished"], calls);

        player.Play(forward: false);
        Frames(5, .1f);
        Assert.Equal((2, 2, 45), Moment);
        player.Play();
        Frames(1, .1f);
        player.Play(forward: false);
        Frames(8, .1f);
        Assert.Equal((1, 1, 0), Moment);
        // Turning round in mid-clip adds just one more "open" and one more "finished".
        Assert.Equal(["open", "finished", "open", "finished"], calls);
    }

    [Fact]
    public void Loops_colour_widgets_under_the_name_they_were_given()
    {
        var image = SceneObject.NewRect("Widget").Add<Image>();
        var glow = image.Object.Add<ClipPlayer>();
        glow.Add(clips["glow"], "shine");
        glow.Play("shine");
        // 2.5 s of a looping 1 s clip end at .5, where the colour is red and the alpha 0. Stop
        // keeps that colour and does not restore white.
        Frames(25, .1f);
        Assert.Equal(new Color(1, 0, 0, 0), image.Color);
        glow.Stop();
        Frames(5, .1f);
        Assert.Equal(new Color(1, 0, 0, 0), image.Color);
        Assert.Equal(1, glow.Find("shine")!.Length);
        glow.Play("none");
        Assert.Contains("no clip none", TakeError());
    }
}
