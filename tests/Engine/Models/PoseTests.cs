/*
 * Checks how text clips become poses. Clip reads a small script with ClipFiles, a Pose samples the
 * result on the shared figure skeleton, and the asserts read its angles and offsets. The
 * constructor points App.ContentFolder at the built content for the whole test, and Dispose
 * empties it again.
 */
using GameClient;

namespace Tests;

public sealed class PoseTests : GameTest
{
    public PoseTests() => App.ContentFolder = BuiltContent.Folder;

    public override void Dispose()
    {
        base.Dispose();
        App.ContentFolder = "";
    }

    static AnimationClip Clip(string text)
    {
        var clips = new Dictionary<string, AnimationClip>();
        ClipFiles.Read(text, clips);
        // Takes the clip entered last, so a script that defines a and then b yields b, with a
        // there only to be built on.
        return clips.Values.Last();
    }

    [Fact]
    public void Keys_are_joined_smoothly_and_loops_close_themselves()
    {
        var clip = Clip("clip run 1 loop\nhead r 0 0 10 0 , .5 20 0 0");
        var pose = new Pose(Skeleton.Figure);
        var head = Skeleton.Figure.Find("head");

        pose.Sample(clip, .25f);
        Assert.Equal(new Vector3(10, -5, 0), pose.Angles[head]);
        // In a loop of length 1, 3.75 wraps to .75, halfway from the key at .5 back to the first.
        // Both samples mix (0, 10, 0) and (20, 0, 0) to (10, 5, 0), and the pose holds Y with its
        // sign turned.
        pose.Sample(clip, 3.75f);
        Assert.Equal(new Vector3(10, -5, 0), pose.Angles[head]);
    }

    [Fact]
    public void Clips_build_on_others_and_call_methods()
    {
        var clip = Clip("clip a 1\nhead r 0 5 0 0\nroot p 0 1 2 3\nclip b 2 call .4 OnAttack trail .2 .5 like a\nhead r 0 7 0 0");
        var pose = new Pose(Skeleton.Figure);
        // Time 9 lies past the clip's length of 2, and single keys simply hold.
        pose.Sample(clip, 9);

        Assert.Equal(7, pose.Angles[Skeleton.Figure.Find("head")].X);
        Assert.Equal(new Vector3(-1, 2, 3), pose.Offsets[0]);
        Assert.Equal([new ClipEvent(.4f, "OnAttack")], clip.Events);
        Assert.Equal((.2f, .5f), clip.Trail);
    }

    [Fact]
    public void Weapons_have_movements_of_their_own()
    {
        Assert.Equal("attack.pole", AnimationClip.Find("attack", "pole")!.Name);
        Assert.Equal("attack", AnimationClip.Find("attack", "blade")!.Name);
        Assert.Null(AnimationClip.Find("sleep"));
    }
}
