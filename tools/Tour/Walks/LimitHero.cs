/*
 * Walks through the limited hero event from the player's first look to the letter after its end.
 * Walk reads the rules and rewards while the player has no rank, then calls, takes a chest, signs
 * in again and skips a week. The order matters, since the expected count, score and rank build on
 * the calls made before. Call and FirstChest serve the steps that are repeated.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>Calls once and ten times, opens a chest, and finds the rank's reward in the mail a week later.</summary>
sealed class LimitHero : IFeature
{
    public void Walk(Guide guide)
    {
        guide.Tap("更多");
        guide.Tap("限时英雄");
        guide.ExpectText("未上榜");
        guide.Tap("rules");
        guide.ExpectText("每历练一次");
        guide.Back();
        guide.Tap("排名奖励");
        guide.Picture("RankRewards");
        guide.Back();
        guide.Visit<TaskRewardListDialog>(FirstChest(guide));

        Call(guide, "once");
        guide.ExpectText("累计1次");
        Call(guide, "ten");
        // One call and then ten make eleven, for which the board must show 110 points.
        guide.ExpectText("积分：110");
        guide.ExpectText("排名：");
        guide.Expect(() => Client.LimitHero.NotifyMark.IsNotify);
        guide.Tap(FirstChest(guide));
        guide.CloseRewards();
        guide.Picture("Board");
        // The same chest a second time must answer with a message instead of a reward.
        guide.Tap(FirstChest(guide));
        guide.ExpectMessage("已领取该奖励");

        // A new record learns the rank only from the ranking.
        guide.SignInAgain();
        guide.Tap("更多");
        guide.Tap("限时英雄");
        guide.ExpectText("排名：");

        // Skips the week and signs in anew, after which the mark must be out and the reward must
        // lie in the mail.
        guide.SkipDays(7);
        guide.SignInAgain();
        guide.Expect(!Client.LimitHero.NotifyMark);
        guide.Screen("Letter", MailBoard.Show, () => guide.ExpectText("限时英雄排名奖励"));
    }

    /// <summary>
    /// A cell without info is passed over, because null is not equal to 1.
    /// </summary>
    static LimitHeroRewardItem FirstChest(Guide guide) => guide.Cell<LimitHeroRewardItem>(cell => cell.info?.ID == 1);

    /// <summary>
    /// Presses one of the call buttons and returns when the result is closed again, so that the
    /// caller can read the board behind it.
    /// </summary>
    static void Call(Guide guide, string button)
    {
        guide.Tap(button);
        var result = guide.Expect<CallItemDialog>();
        // The result plays for a while; Back is pressed when that is over, so that it closes the
        // dialog.
        guide.Until(() => !result.isPlaying, seconds: 30);
        guide.Back();
        guide.ExpectClosed<CallItemDialog>();
    }
}
