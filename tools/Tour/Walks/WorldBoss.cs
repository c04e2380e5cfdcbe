/*
 * Plays the world boss from the lobby through two fights to the close of the field and the reward
 * that comes by mail. The order in Walk matters: Start uses the buffs chosen in the lobby, Talk
 * and FallAndRevive need the fight that Fight leaves running, and SeeTheClose needs the second
 * fight begun by PickTeam. Field belongs to the lobby's board, while Mode and Mine exist only
 * during a fight. The clock only moves forward, and SeeTheClose carries it past the end of the
 * round.
 */
using Game;
using GameClient;
using GameUI;

namespace Tour;

/// <summary>The world boss: the lobby, buffs and team, a fight with a fall and revives, leaving, the close of the field and its reward.</summary>
sealed class WorldBoss : IFeature
{
    static WorldBossInfo Field => WorldBossBoard.ShowWorldBossInfo!;
    static GameModeFakeWorldBoss Mode => GameModeFakeWorldBoss.Ins!;
    /// <summary>
    /// The player's own side of the running fight. Whoever needs it after leaving must keep it
    /// beforehand, as Leave does.
    /// </summary>
    static FakeWorldBossPlayer Mine => Mode.MinePlayer!;

    public void Walk(Guide guide)
    {
        guide.SkipHours(1);
        guide.BackToCity();
        Open(guide);
        // The seal has yet to take effect, so the field is open. After the close the lobby counts
        // down to the seal's end instead.
        guide.ExpectText("距离封印生效");
        ChooseBuffs(guide);
        guide.Picture("Lobby");
        ReadBoards(guide);
        OpenChests(guide);
        Start(guide);
        Fight(guide);
        Talk(guide);
        FallAndRevive(guide);
        Leave(guide);
        PickTeam(guide);
        SeeTheClose(guide);
        Quit(guide);
        guide.ExpectEqual(GameMode.Campaign, Client.Game.Mode);
        MailBoard.Show();
        guide.ExpectText("讨伐太古邪神的奖励");
    }

    internal static void Open(Guide guide)
    {
        guide.Tap("太古邪神");
        AwaitLobby(guide);
    }

    internal static void Quit(Guide guide)
    {
        // On television the way out is the back key instead of the button.
        if (App.Television)
            guide.Back();
        else
            guide.Tap("quit");
        guide.Until(() => !LoadingBar.IsShowing && UI.Dialog.CurrentMenu == UIType.Dialog_MainMenu_Main, 20);
    }

    /// <summary>
    /// The open board is not enough: the loading bar must be gone and the boss's camera present
    /// before the lobby counts as ready.
    /// </summary>
    internal static void AwaitLobby(Guide guide) => guide.Until(() => !LoadingBar.IsShowing && guide.IsOpen<WorldBossBoard>() && BossShowCamera.Ins, 20);

    /// <summary>
    /// Compares with false because the chain gives null while there is no fight or no player yet,
    /// and null must go on waiting.
    /// </summary>
    static void AwaitHeroes(Guide guide) =>
        guide.Until(() => !LoadingBar.IsShowing && GameModeFakeWorldBoss.Ins?.MinePlayer?.isAllMyHeroDied() == false, 45);

    static void ChooseBuffs(Guide guide)
    {
        guide.Tap("丹药");
        guide.Tap("购买", index: 2);
        // The purchase is cancelled once and confirmed once, so the count must stay at x3 and then
        // rise to x4.
        guide.Tap("取消");
        guide.ExpectText("鸿运丹 x3");
        guide.Tap("购买", index: 2);
        guide.Tap("确定");
        guide.ExpectText("鸿运丹 x4");
        guide.Picture("Buffs");
        guide.Back();
        foreach (var slot in (string[])["pill1", "pill2", "pill3"])
        {
            guide.Tap(slot);
            guide.Tap("确定");
        }
        // A second tap takes the pill out of its slot again, so of the three chosen two remain.
        guide.Tap("pill3");
        guide.ExpectEqual(2, Client.WorldBoss.GetActiveBuffList().Count);
    }

    static void ReadBoards(Guide guide)
    {
        guide.Tap("排行");
        guide.ExpectText("总伤害：");
        guide.Picture("Ranking");
        guide.Back();
        guide.Tap("奖励");
        // Nobody has fought yet. After the close the same board must no longer show this text.
        guide.ExpectText("还没有名次");
        guide.Back();
    }

    static void OpenChests(Guide guide)
    {
        // A chest not yet earned only shows what is in it. The first one can be opened, but only
        // once.
        guide.Tap("chest4");
        guide.Expect<GetItemPreviewDialog>();
        guide.Tap("取消");
        guide.Tap("chest1");
        guide.CloseRewards();
        guide.Tap("chest1");
        guide.ExpectMessage("已领取该奖励");
    }

    static void Start(Guide guide)
    {
        guide.Tap("讨伐");
        guide.RefuseNext("WorldBoss.Start");
        guide.Tap("开始战斗");
        // The refused start must leave no buff active, and the same button must work at the second
        // try.
        guide.Expect(!Client.WorldBoss.GetBuffList().Exists(buff => buff.IsActive));
        guide.Tap("开始战斗");
        guide.Until(() => guide.Sees("迎战"), 20);
        guide.Picture("Introduction");
        guide.Back();
        AwaitHeroes(guide);
        guide.Seconds(1);
        var health = Mine.CurrentHeros[0].characterHealth;
        // The chosen buffs are on, so the highest health must lie above the hero's original one.
        guide.Expect(health.HPMax > health.originHPMax);
        guide.ExpectEqual(3, Mode.OtherPlayer.Count);
        var aura = Scenes.Find<BossAura>()!;
        // The alpha is set to 1 before the search, so that only the colour itself has to match.
        guide.Expect(aura.Colors.Contains(aura.Lights[0].StartColor.WithAlpha(1)));
    }

    static void Fight(Guide guide)
    {
        guide.Until(() => UI.HUD.Object.GetBelow<EggItem>(), 20);
        var egg = UI.HUD.Object.GetBelow<EggItem>()!;
        // On television the egg is not tapped, but its name has to appear there all the same.
        if (!App.Television)
            guide.Tap(egg);
        guide.Until(() => egg.nameText.Object.Active, 12); // It waits for the end of great skills.
        // Waits for an egg whose name is still hidden, so that the picture has one besides the egg
        // followed above.
        guide.Until(() => UI.HUD.Object.GetAllBelow<EggItem>().Any(next => !next.nameText.Object.Active), 20);
        guide.Picture("Fight");
        Places.ExpectField(guide, "bell");
        guide.Hold("mate1", 1);
        guide.Tap("damages");
        guide.ExpectText("英雄伤害");
        guide.ExpectText("全服伤害");
        guide.Picture("Damages");
        guide.Tap("damages");
        guide.Expect(() => !guide.Sees("英雄伤害"));
        // Makes the great skills ready, so that the next wait does not depend on how far they had
        // charged.
        Blows.ReadyGreatSkills();
        guide.Until(() => FightShow.Ins.Now is { Kind: BeatKind.GreatSkill }, 20); // The page lets them have the picture.
        SeeAnotherFall(guide);
        SwingCamera(guide);
        var end = Time.Now + 12;
        Blows.FilmMoments(guide, () => Time.Now > end);
        BreakEveryEgg(guide);
        // A report is lost in two ways, first by cutting it off and then by losing its answer.
        // After either one the damage waiting to be reported must get down to zero.
        guide.CutOffNext("WorldBoss.ReportDamage");
        AwaitSettledReport(guide);
        guide.LoseNextAnswer("WorldBoss.ReportDamage");
        AwaitSettledReport(guide);
    }

    /// <summary>The portrait is dark until the player's next hero takes the place of the fallen one, also on it.</summary>
    static void SeeAnotherFall(Guide guide)
    {
        var other = Mode.OtherPlayer.Values.First();
        guide.Until(() => other.state == FakeWorldBossPlayer.State.Playing, 15);
        var portrait = guide.Expect<WorldBossPlayBoard>().otherPlayers[0].imgPlayerIcon;
        // Kept to tell the next hero from the fallen one, since a portrait that is white again
        // could still show the old face.
        var fallen = portrait.Sprite;
        guide.ExpectEqual(Color.White, portrait.Color);
        other.CurrentHeros[0].characterHealth.Suicide();
        guide.Expect(() => portrait.Color != Color.White);
        guide.Until(() => portrait.Color == Color.White && portrait.Sprite != fallen, 15);
    }

    /// <summary>The heroes are kept alive, because a fall would end the reports.</summary>
    static void AwaitSettledReport(Guide guide)
    {
        // The protection is given for 35, the same as the wait below, so that it covers the whole
        // wait.
        foreach (var hero in Mine.CurrentHeros)
            BuffImmunity.Immunity(hero.characterHealth, 35, 100, 0, "", 0);
        guide.Seconds(35);
        // The first cool-down has long passed, so the artifact must have been cast.
        guide.Expect(() => guide.Cell<SkillButton>(button => button.whoSkill == SkillType.Artifact).skillInfo!.currentCD > 0);
        // New hits fill the buffer again, so this waits for a moment at which all damage so far
        // has been reported.
        guide.Until(() => Mine.DamageOnBuffer == 0, 5);
    }

    static void SwingCamera(Guide guide)
    {
        var court = FightShow.Ins.Stage.Place; // The view turns with it, and comes nearer and goes back by itself.
        var rest = court.Angles.Y;
        var middle = new Vector2(App.Width, App.Height) / 2;
        guide.Swipe(middle, middle + new Vector2(400, -200));
        guide.Expect(MathF.Abs(Maths.AngleBetween(court.Angles.Y, rest)) > 10);
        guide.Picture("Swung");
        // The way back is 100 shorter than the way out, yet the view must end within 2 degrees of
        // where it rested.
        guide.Swipe(middle, middle - new Vector2(300, -200));
        guide.Expect(MathF.Abs(Maths.AngleBetween(court.Angles.Y, rest)) < 2);
    }

    static void BreakEveryEgg(Guide guide)
    {
        var hero = Mine.GetAliveCharacter()!;
        var health = hero.characterHealth;
        // The fighters stand still and earlier buffs run out, so that only these eggs change anything.
        Mode.gameManager.HoldGame();
        // Spawning and the hold on the game are both undone at the end of the method, because the
        // reports checked afterwards need a fight that goes on.
        EggsSpawner.Ins.StopRoutine();
        guide.Seconds(15);
        // At full health an egg that heals could not raise anything.
        health.HP = health.HPMax / 2;
        // One value for each egg, in the order of the container's Eggs, because Zip pairs them by
        // position and stops at the shorter list. A new egg needs its entry at the same place
        // here. They are functions, so that each can be read before and after its egg.
        Func<float>[] raised =
        [
            () => Mine.TotalDamage(), () => Mine.TotalDamage(), () => health.HP,
            () => hero.characterAttack.Power, () => hero.characterBuff.buffImmunity.value, () => hero.characterAttack.Critical,
        ];
        foreach (var (egg, value) in new WorldBossEggsContainer().Eggs.Zip(raised))
        {
            // The egg of another player may have helped him, too.
            hero.characterBuff.RemoveBuff();
            // Read after the buffs are removed, otherwise their end could hide what the egg adds.
            var before = value();
            // The boss may dodge.
            for (var tries = 0; tries < 5 && value() <= before; tries++)
            {
                // An egg strikes the nearest enemy, and only the boss counts the damage. Each of his levels sends a new carrier.
                if (Mode.Carrier is var carrier && carrier && carrier.characterHealth.isAlive)
                    carrier.characterHealth.Suicide();
                Mine.GetEggs(egg);
                guide.Seconds(1);
            }
            // The ID stands on both sides only so that a failed check names the egg.
            guide.ExpectEqual((egg.EggID, true), (egg.EggID, value() > before));
        }
        EggsSpawner.Ins.StartSpawn();
        Mode.gameManager.ResumeHoldGame();
    }

    static void Talk(Guide guide)
    {
        guide.Tap("chat");
        guide.Tap("sendChat");
        guide.ExpectMessage("请输入内容");
        guide.Type("message", "我来打头阵");
        guide.Picture("Chat");
        guide.RefuseNext("BossChat.Send");
        // The refused message must stay in the field, as the next tap sends it without typing it
        // again.
        guide.Tap("sendChat");
        guide.Expect(() => guide.Sees("我来打头阵"));
        guide.Tap("sendChat");
        guide.Expect(() => Client.Chat.WorldBossChat.MsgList.Last!.Value is { Msg: "我来打头阵", Player.IsMe: true });
        guide.Another("阿福", grown: true).Ask("BulletScreen.SendWorldBossMsg", 1001, "加油加油", 0);
        guide.Expect(() => UI.Dialog.Object.GetBelow<BulletMsgItem>());
    }

    static void Fall(Guide guide)
    {
        AwaitHeroes(guide);
        // Kills whoever stands at each check and not just once, because heroes may take the place
        // of the fallen. It ends when the player has to wait for the team.
        guide.Until(() =>
        {
            Mine.CurrentHeros.ForEach(hero => hero.characterHealth.Suicide());
            return Mine.state == FakeWorldBossPlayer.State.WaitTeamCD;
        }, 20);
    }

    static void FallAndRevive(Guide guide)
    {
        guide.RefuseNext("WorldBoss.BattleOver");
        Mine.CurrentHeros.ForEach(hero => hero.characterHealth.Suicide());
        guide.Film("TeamFalls", 2);
        Fall(guide);
        guide.Expect(!guide.Sees("立即复活")); // The fall is seen first.
        // The totals of lobby and server must agree although the report of the battle's end was
        // refused.
        guide.ExpectEqual(Field.MyDamage, Mine.DamageOnServer);
        guide.ExpectText("立即复活");
        guide.Picture("Fallen");
        // The revival must get over a refused start by itself, as the button is tapped only once.
        guide.RefuseNext("WorldBoss.Start");
        guide.Tap("立即复活");
        AwaitHeroes(guide);
        guide.Tap("autoRevive");
        Fall(guide);
        guide.ExpectMessage("自动购买复活中");
        AwaitHeroes(guide);
        // One revival was bought by hand and one automatically.
        guide.ExpectEqual(2, Field.GemReviveTimes);
        guide.Seconds(4);
    }

    static void Leave(Guide guide)
    {
        // Kept because the fight is gone once the lobby is back, while its damage is still needed
        // for the comparison.
        var mine = Mine;
        guide.Back();
        guide.Tap("确定");
        AwaitLobby(guide);
        // Shows that nothing was lost or counted twice, in spite of the reports disturbed during
        // the fight.
        guide.ExpectEqual(mine.TotalDamage(), Field.MyDamage);
        guide.Tap("规则");
        guide.Picture("Rules");
        guide.Back();
        guide.Tap("战况");
        guide.ExpectText("立即复活");
        guide.Picture("Info");
        guide.Tap("nextChest");
        guide.Back();
        ReadGuildBoard(guide);
        // The team is still down, so start first offers a revival, and confirming it must succeed.
        guide.Tap("start");
        guide.Tap("确定");
        guide.ExpectMessage("复活成功");
        guide.Tap("丹药");
        guide.Tap("购买");
        guide.Tap("确定");
        guide.Tap("奖励");
        guide.Picture("Rewards");
        guide.Back();
    }

    static void ReadGuildBoard(Guide guide)
    {
        guide.Tap("帮会伤害");
        guide.ExpectText("造成伤害：" + CommonUtil.Grouped(Field.MyDamage));
        guide.Picture("Guild");
        // Looks for the row of somebody else, so the guild needs another member with damage.
        guide.Tap(guide.Cell<DamageRankingItem>(cell => !cell.leaderInfo.IsMe));
        guide.Expect<DamageRankingPlayerInfoDialog>();
        guide.Picture("DamageCard");
        guide.Back();
        guide.Back();
    }

    static void PickTeam(Guide guide)
    {
        guide.Tap("点将");
        guide.Tap("清空");
        guide.Tap("保存阵容");
        guide.ExpectMessage("请先设置上阵英雄");
        // Passes over heroes already on the right-hand list, so three taps choose three different
        // ones, as the count at the end confirms.
        for (var i = 0; i < 3; i++)
            guide.Tap(guide.Cell<WorldHeroListItem>(cell => !WorldBossTeamBoard.instance!.rightList.Contains(cell.info)));
        guide.Picture("Team");
        guide.Tap("保存阵容");
        guide.Expect<WorldBossInfoBoard>();
        guide.TapAndFilm("start", "Start", 4);
        AwaitHeroes(guide);
        guide.ExpectEqual(3, Mine.CurrentHeros.Count);
    }

    static void SeeTheClose(Guide guide)
    {
        // The level before the skip. The boss must rise above it, which brings the carrier that is
        // looked at next.
        var level = Mode.Boss!.c.info!.Level.Level;
        guide.SkipHours(5);
        guide.Until(() => Mode.Boss.c.info.Level.Level > level, 10);
        var carrier = Mode.Carrier!;
        var start = carrier.transform.Position;
        // Its first spot may lie beside it, and it has to live to see the second.
        BuffImmunity.Immunity(carrier.characterHealth, 15, 100, 0, "", 0);
        guide.Until(() => Vector3.Distance(carrier.transform.Position, start) > .5f, 12);
        guide.Picture("Carrier");
        carrier.characterHealth.Suicide();
        // The fallen carrier must leave an egg behind.
        guide.Expect(() => UI.HUD.Object.GetBelow<EggItem>());
        guide.SkipHours(6);
        guide.Until(guide.IsOpen<WorldBossEndDialog>, 10);
        guide.Picture("End");
        guide.Tap("离开战场");
        AwaitLobby(guide);
        guide.ExpectText("距离封印失效");
        guide.Picture("Sealed");
        guide.Tap("讨伐");
        guide.ExpectMessage("其封印将于周四10:00失效");
        guide.Tap("确定");
        // After the close the opened chest and the ranking stay on view, and the same two are
        // looked for again after the last skip.
        guide.Expect(WorldBossShareReward.Ins!.items[0].goOpen!.Active);
        guide.Tap("排行");
        guide.ExpectText("总伤害：");
        guide.Back();
        guide.Tap("奖励");
        guide.ExpectNoText("还没有名次");
        guide.Back();
        guide.Expect(WorldBossBoard.Ins!.rankPlayers[0].Object.Active);
        // Passes the end of the seal, after which the chest must be closed and the ranking empty
        // for a new round.
        guide.SkipHours(7.5);
        guide.Expect(() => !WorldBossShareReward.Ins.items[0].goOpen!.Active);
        guide.Expect(() => !WorldBossBoard.Ins.rankPlayers[0].Object.Active);
    }
}
