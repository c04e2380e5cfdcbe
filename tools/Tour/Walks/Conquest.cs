/*
 * Climbs the conquest tower from stage 5 to 6 and then resets it until no reset is left. The steps
 * build on each other: GiveUp picks the team and leaves wounds on the defenders, Win fights them
 * with that team, and WinOverTheFallen needs the stage 6 that Win has reached. AwaitStage stands
 * between them, as the board must have settled before the next tap. Choosing heroes, waiting for
 * the clash and leaving a fight are borrowed from Arena.
 */
using Game;
using GameClient;
using GameUI;

namespace Tour;

/// <summary>The conquest tower: looking back, a fight given up and one won with the wounds of both, the chest, and resets.</summary>
sealed class Conquest : IFeature
{
    /// <summary>
    /// The defender whose health is checked twice: lowered in the fight at stage 5, and full again
    /// after the resets.
    /// </summary>
    const int Guardian = 8036001;

    public void Walk(Guide guide)
    {
        guide.Tap("更多");
        guide.Tap("登仙台");
        AwaitStage(guide, 5);
        guide.Picture("Board");
        guide.Tap("sprPrevButton");
        AwaitStage(guide, 4);
        guide.Tap("chest");
        guide.ExpectMessage("该关卡奖励已领取");
        guide.Tap("背包");
        guide.Back();
        AwaitStage(guide, 4);
        guide.Tap("sprNextButton");
        AwaitStage(guide, 5);
        guide.Tap("rules");
        guide.Back();
        Arena.VisitStore(guide);
        GiveUp(guide);
        Win(guide);
        WinOverTheFallen(guide);
        Reset(guide);
    }

    /// <summary>
    /// Waits until the board shows the given stage and its chest box is no longer busy. The info is
    /// read anew inside the lambda, so a change of stage is noticed.
    /// </summary>
    static void AwaitStage(Guide guide, int stage)
    {
        var board = guide.Expect<ConquestBoard>();
        guide.Expect(() => board.info.Data.MapID == stage && !board.boxShow.IsBusy);
    }

    static void GiveUp(Guide guide)
    {
        guide.Tap("挑战");
        Arena.PickStrongest(guide);
        guide.Picture("Formation");
        guide.Tap("开始战斗");
        Arena.AwaitClash(guide);
        var guardian = Hero.HeroList.Find(hero => hero && hero.info!.Data.ID == Guardian)!.characterHealth;
        // The guardian must come into the fight already wounded: with an HPMax of 1,000, he has
        // less than 700.
        guide.Expect(guardian.HP < guardian.HPMax * .7f);
        guide.Expect(GameManager.ins.AutoUseSkill); // The artifact, too, strikes by itself.
        guide.Seconds(5);
        guide.Picture("Fight");
        Places.ExpectField(guide, "conquest");
        Arena.GiveUp(guide);
        AwaitStage(guide, 5);
        // Giving up keeps the player at stage 5, but the damage done must remain stored for the
        // next attempt.
        guide.Expect(Client.Conquest.GetConquest()!.EnemyPlayer!.Damage.Sum() > 0);
        guide.Picture("Wounded");
    }

    /// <summary>
    /// Picks no heroes, as the team chosen in GiveUp is still in place. Claiming the chest is what
    /// leads on to stage 6.
    /// </summary>
    static void Win(Guide guide)
    {
        guide.Tap("挑战");
        guide.Tap("开始战斗");
        Arena.AwaitClash(guide);
        Blows.Film(guide, () => GameManager.ins.gameIsOver);
        guide.Expect<ArenaVictoryBoard>();
        Arena.Leave(guide);
        AwaitStage(guide, 5);
        guide.Picture("Chest");
        guide.Tap("领取");
        guide.CloseRewards();
        AwaitStage(guide, 6);
    }

    /// <summary>A stage whose defenders have all fallen in a lost fight is won as soon as it begins.</summary>
    static void WinOverTheFallen(Guide guide)
    {
        // Marks the defenders as fallen directly in the client's data, which spares the walk a
        // lost fight.
        Client.Conquest.GetConquest()!.EnemyPlayer!.SetDamage(1);
        guide.Tap("挑战");
        guide.Tap("开始战斗");
        // The question about free places is answered only if it appears, since that depends on the
        // team.
        if (guide.Sees("还有英雄可以加入"))
            guide.Tap("继续");
        guide.Expect<ArenaVictoryBoard>();
        Arena.Leave(guide);
        AwaitStage(guide, 6);
    }

    static void Reset(Guide guide)
    {
        guide.RefuseNext("Conquest.ResetConquest");
        guide.Tap("重置");
        guide.Tap("确定");
        // After the refused reset, the chest of stage 6 can still be claimed, so nothing has been
        // set back.
        guide.ExpectText("领取");
        // Uses up the remaining resets, each of which must lead to stage 1. The reset after the
        // loop is then one too many, and its dialog leads to the privileges.
        while (Client.Conquest.RemainResetTimes > 0)
        {
            guide.Tap("重置");
            guide.Tap("确定");
            AwaitStage(guide, 1);
        }
        guide.ExpectEqual(1f, Client.Conquest.GetHeroLife(Guardian));
        guide.Tap("重置");
        guide.Tap("确定");
        guide.Tap("查看特权");
        guide.Expect<DiamondDialog>();
    }
}
