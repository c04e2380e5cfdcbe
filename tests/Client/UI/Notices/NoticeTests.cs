/*
 * Drives the notice, guild question and message tips through the real UI and checks which text is
 * visible and which answers have run. A test queues notices with Show and answers them through
 * OkButton or NoButton, a fed tap or the Escape key, then reads Content, which is null while no
 * notice is on screen. The waiting notices live in the static NoticeTip.TipDatas, so the
 * constructor empties it; otherwise one test's leftovers would come up in the next.
 */
using GameUI;

namespace Tests.Screens;

public class NoticeTests : ClientTest
{
    public NoticeTests() => NoticeTip.TipDatas.Clear();

    /// <summary>
    /// An inactive tip counts as none: once made, the tip object may outlive the notice it showed.
    /// </summary>
    static NoticeTip? Notice => UI.Tip.GetBaseUI<NoticeTip>(UIType.Tip_Notice) is { } tip && tip.Object.ActiveInTree ? tip : null;
    static string? Content => Notice ? Notice.labText.Value : null;

    /// <summary>
    /// Press and release are fed separately with frames after both, so that the UI sees a whole
    /// click.
    /// </summary>
    static void Tap(float x, float y)
    {
        foreach (var held in (bool[])[true, false])
        {
            Input.Feed(new Vector2(x, y), held);
            Frames();
        }
    }

    [Fact]
    public void Notices_wait_for_their_turn()
    {
        var answers = "";
        // This answer queues C while B is already waiting, so C has to come up after B.
        NoticeTip.Show(new("花费 50 元宝？", () =>
        {
            answers += "A";
            NoticeTip.Show(new("C", () => answers += "C"));
        }));
        // The spaces around the number come back as no-break spaces, U+00A0.
        Assert.Equal("花费\u00A050\u00A0元宝？", Content);
        Assert.Equal(-Notice!.butNO.Place.LocalPosition.X, Notice.butOK.Place.LocalPosition.X);

        Seconds(.5f);
        // B has a single button, which is why the check below expects butNO inactive and butOK in
        // the middle at X = 0.
        NoticeTip.Show(new("B", 1, "知道了", () => answers += "B")); // The press for the first one counts all the same.
        Tap(720, 822);
        Assert.Equal("B", Content);
        Assert.Equal((false, 0, "知道了"), (Notice.butNO.Active, Notice.butOK.Place.LocalPosition.X, Notice.labOK.Value));
        Notice.OkButton();
        Assert.Equal("C", Content);
        // C is refused, so its callback does not run and the answers end as "AB".
        Notice.NoButton();
        Assert.Null(Content);
        Assert.Equal("AB", answers);
    }

    [Fact]
    public void The_second_click_of_a_double_click_answers_no_question()
    {
        NoticeTip.Show(new("花费 50 元宝？", null));
        // Twelve frames after opening, a tap is still ignored; .3 seconds later the same tap is
        // taken.
        Frames(12);
        Tap(720, 822);
        Assert.NotNull(Content);
        Seconds(.3f);
        Tap(720, 822);
        Assert.Null(Content);
    }

    /// <summary>
    /// The second case swaps labels and callbacks, so Escape has to run the one that belongs to 否,
    /// wherever it stands.
    /// </summary>
    [Theory]
    [InlineData("是", "否")]
    [InlineData("否", "是")]
    public void The_back_key_says_no(string first, string second)
    {
        var answer = "";
        NoticeTip.Show(new("A", 2, first, second, () => answer += first, () => answer += second));
        Seconds(.5f);
        foreach (var held in (bool[])[true, false])
        {
            Input.Feed(Key.Escape, held);
            Frames();
        }
        Assert.Equal(("否", null), (answer, Content));
    }

    [Fact]
    public void A_notice_that_is_taken_away_leaves_the_others_for_later()
    {
        NoticeTip.Show(new("A", null));
        NoticeTip.Show(new("B", null));
        // Close takes A away without bringing up B. B waits for the next Show and then comes
        // before C.
        NoticeTip.Close();
        Assert.Null(Content);
        NoticeTip.Show(new("C", null));
        Assert.Equal("B", Content);
        // A notice with NeedsAnswer comes up as soon as B is closed, ahead of the older C. It also
        // outlasts a Close of its own: NoButton has to answer it before C gets its turn.
        NoticeTip.Show(new("重试", null) { NeedsAnswer = true });
        NoticeTip.Close();
        Assert.Equal("重试", Content);
        NoticeTip.Close();
        Notice!.NoButton();
        Assert.Equal("C", Content);
    }

    [Fact]
    public void An_answer_may_close_the_notice_or_fail()
    {
        // A's answer closes the notice from within OkButton, and B must still follow.
        NoticeTip.Show(new("A", NoticeTip.Close));
        NoticeTip.Show(new("B", () => throw new InvalidOperationException()));
        NoticeTip.Show(new("C", null));
        Notice!.OkButton();
        Assert.Equal("B", Content);
        // The exception reaches the caller, yet the queue has moved on to C.
        Assert.Throws<InvalidOperationException>(Notice.OkButton);
        Assert.Equal("C", Content);
    }

    [Fact]
    public void A_question_of_the_guild_is_answered_once_though_a_notice_comes_meanwhile()
    {
        var answers = "";
        GuildNoticeTip.Show(new("解散？", () => answers += "A"));
        NoticeTip.Show(new("重试", () => answers += "B"));
        var guild = UI.Tip.GetBaseUI<GuildNoticeTip>(UIType.Tip_GuildNotice)!;
        // While the guild question is open the notice is held back, hence the null Content.
        Assert.Equal(("解散？", null), (guild.labText.Value, Content));
        guild.OkButton();
        Assert.Equal((false, "重试"), (guild.Object.ActiveInTree, Content));
        Notice!.OkButton();
        Assert.Equal(("AB", null), (answers, Content));
    }

    [Fact]
    public void Nothing_waits_over_a_new_sign_in()
    {
        // The answer to A resets the UI, which also drops the waiting B; otherwise B would show
        // here instead of C.
        NoticeTip.Show(new("A", UI.Ins.ResetUI));
        NoticeTip.Show(new("B", null));
        Notice!.OkButton();
        NoticeTip.Show(new("C", null));
        Assert.Equal("C", Content);
    }

    [Fact]
    public void Newer_messages_push_older_ones_up()
    {
        for (var i = 0; i < 5; i++)
        {
            MsgTip.Show($"{i}");
            Seconds(.3f);
        }
        var tip = UI.Tip.GetBaseUI<MsgTip>(UIType.Tip_Msg)!;
        // After 5 × .3 = 1.5 seconds, messages 0 to 2 have rows 90 apart with the oldest on top; 3
        // and 4 have no row yet.
        Assert.Equal(["180 0", "90 1", "0 2"], tip.tips.Select(row => $"{row.Place.LocalPosition.Y:0} {row.labText.Value}"));
        Seconds(5);
        Assert.False(tip.Object.Active);
        Assert.Empty(MsgTip.ShowMsgTipList);
    }
}
