/*
 * Tests the view in which comments fly across a fight, for campaign replays and for the world
 * boss. NewView builds the view in the state a fight would give it, and Flying reads the texts on
 * its lanes. Campaign comments are asked from the server and arrive with Serve, whereas those on
 * the world boss come as events. Time passes only through Seconds or the client's time offset.
 */
using GameClient;
using GameUI;

namespace Tests;

public sealed class BulletScreenTests : SignedInTest
{
    static BulletScreenPlay NewView(BulletMsgType type)
    {
        var holder = SceneObject.NewRect("fight", UI.Tip.Place);
        // Loaded below an inactive holder, the view doesn't wake up until its type is set.
        // Activating the holder first would start it with the type it has by default.
        holder.Active = false;
        var view = UI.LoadInstance(holder.Place, "UI/Parts/BulletScreen").Get<BulletScreenPlay>()!;
        view.Type = type;
        holder.Active = true;
        return view;
    }

    static List<string> Flying(BulletScreenPlay view) => view.msgParent.Object.GetAllBelow<BulletMsgItem>().ConvertAll(item => item.txtContent.Value);

    [Fact]
    public void Switching_off_and_on_during_a_replay_plays_each_comment_once()
    {
        var view = NewView(BulletMsgType.Campaign);
        // Lets the replay begin now, so the comments are due in the seconds that the test plays.
        Client.BulletScreen.FightBossTimeStamp = Client.System.NowTimeStamp;
        view.OnFightBoss(false);
        Serve();
        // The first press switches the comments off and the second on again. The Serve after that
        // answers whatever this asked for anew, and the same comment must not fly twice because of
        // it.
        view.BtnCloseBulletMsg();
        view.BtnCloseBulletMsg();
        Serve();
        Seconds(4.5f);
        Assert.Single(Flying(view), "先打小的，再打大的");
    }

    [Fact]
    public void A_comment_is_kept_for_later_fights_and_not_sent_twice()
    {
        Client.Login.Info.CanSpeak = true;
        var view = NewView(BulletMsgType.Campaign);
        view.inputField.Value = "冲呀";
        view.SendBulletMsg();
        Assert.Single(Serve());
        Assert.Equal(["冲呀"], Flying(view));

        // Five seconds later the same words come with a tab inside. That doesn't make them a new
        // comment, so no request goes out.
        Client.System.timeOffset += 5;
        view.inputField.Value = "冲\t呀";
        view.SendBulletMsg();
        Assert.Empty(Serve());

        List<BulletScreenMsg> kept = [];
        // The callback fills kept only when Serve delivers the answer, so kept is looked at after
        // it.
        Client.BulletScreen.GetMsg(Client.Campaign.NowHook, (_, comments) => kept = comments);
        Serve();
        Assert.Single(kept, comment => comment.Content == "冲呀");
    }

    [Fact]
    public void A_world_boss_view_comes_back_without_a_campaign_replay()
    {
        var view = NewView(BulletMsgType.WorldBoss);
        view.BtnCloseBulletMsg();
        view.BtnCloseBulletMsg();
        // Switching off and on must ask nothing of the server here, since the world boss has no
        // replay to load. The event afterwards shows that the view is listening again.
        Assert.Empty(Serve());
        Client.EventMgr.SendEvent(EventEnum.Chat_OnWorldBossBulletMsg, new BulletScreenMsg("1_9", 0, "打它", 50, 0, BulletMsgType.WorldBoss));
        Assert.Equal(["打它"], Flying(view));
    }

    [Theory]
    [InlineData("打得好！")]
    [InlineData("这是一条有二十个字那么长的弹幕看看放不放得下")]
    public void A_comment_is_seen_whole_in_its_lane(string words)
    {
        var view = NewView(BulletMsgType.WorldBoss);
        // Sets the lanes to a small fixed size, in which the row with the long text must fit as
        // well.
        view.msgParent.Object.Rect!.Size = new(510, 76);
        Client.EventMgr.SendEvent(EventEnum.Chat_OnWorldBossBulletMsg, new BulletScreenMsg("1_9", 0, words, 50, 0, BulletMsgType.WorldBoss));
        Span<Vector3> lanes = stackalloc Vector3[4], comment = stackalloc Vector3[4];
        // Six looks, half a second apart, follow the comment for three seconds, as it could leave
        // its lane while it moves.
        for (var look = 0; look < 6; look++)
        {
            Seconds(.5f);
            view.msgParent.Object.Rect!.WorldCorners(lanes);
            view.msgParent.Object.GetBelow<BulletMsgItem>()!.txtContent.Rect.WorldCorners(comment);
            // Corner 0 is the lower left and corner 2 the upper right, so these two comparisons
            // hold the whole rectangle within the lanes.
            Assert.True(comment[0].X >= lanes[0].X && comment[0].Y >= lanes[0].Y && comment[2].X <= lanes[2].X && comment[2].Y <= lanes[2].Y,
                $"{comment[0]} {comment[2]} in {lanes[0]} {lanes[2]}");
        }
    }
}
