/*
 * Puts the player at a boss stage, starts the fight, sends a comment and turns the comments off
 * and on. Flying collects the comments now on the screen, and the checks read it anew.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>Reads and writes comments in a stage-boss fight, and switches them off.</summary>
sealed class BulletComments : IFeature
{
    const int NextStage = 1054;

    public void Walk(Guide guide)
    {
        guide.OnServer(player => player.State["Campaign"]!["NowHook"] = NextStage);
        guide.Tap("adventure");
        guide.Expect<AdventurePlayBoard>();
        guide.Seconds(5);
        // The boss is challenged only after this countdown has run out.
        guide.Until(() => Client.Campaign.MazeCountTime <= 0, 130);
        guide.Tap("挑战大妖");
        var view = guide.Expect<FightBossBoard>().bulletScreenPlay;
        guide.Until(() => guide.Sees("认输"));

        guide.Tap("bulletWrite");
        guide.Type("comment", "晓城的灯都给你点上了");
        guide.Picture("Writing");
        guide.Tap("发送");
        guide.Expect(() => Flying(view).Exists(comment => comment.goMine.Active));
        guide.Picture("Sent", 2);

        guide.Tap("bulletSwitch");
        guide.Expect(!Client.BulletScreen.IsActive && Flying(view).Count == 0);
        guide.Tap("bulletSwitch");
        // Comments come back gradually, so this waits, while switching off must clear the screen
        // at once.
        guide.Expect(() => Flying(view).Count > 0);
    }

    static List<BulletMsgItem> Flying(BulletScreenPlay view) => view.msgParent.Object.GetAllBelow<BulletMsgItem>();
}
