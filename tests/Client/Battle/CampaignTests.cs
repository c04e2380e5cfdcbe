/*
 * Plays whole campaign stages through CampaignFight and compares the recorded events, the requests
 * to the server and the state of the mode with what a player should get. A test enters a stage,
 * which returns once the scene has started, and usually calls FightBoss; Serve then handles the
 * waiting requests and returns them for comparison. Until searches the whole record, so Told is
 * cleared wherever an earlier event of the same name would end the wait at once. A result reaches
 * the server only after the LastBlow pause, so tests pass that time before they serve it.
 */
using Game;
using GameClient;

namespace Tests.Battle;

public class CampaignTests
{
    /// <summary>
    /// Stage whose boss comes alone; the tests that take a single enemy from WaveEnemies depend on
    /// that.
    /// </summary>
    const int Great = 1010;

    /// <summary>Seconds in which the last blow is seen before its result is reported.</summary>
    const float LastBlow = 5.7f;

    /// <summary>
    /// Reads the current instance at each use, since it is null after a game has closed.
    /// </summary>
    static GameModeCampaign Mode => CampaignFight.Mode;

    [Fact]
    public void Waves_come_without_end_and_hurt_nobody()
    {
        using var fight = new CampaignFight();
        fight.Enter(1002, heroes: 5, level: 30);
        CampaignFight.Pass(45);
        Assert.Equal("GameScene_Start Campaign 1002", fight.Told[0]);
        // The trailing True marks a wave that was won. At least four must end in the 45 seconds.
        Assert.True(fight.Told.Count(line => line == "GameScene_EndWave Campaign 1002 True") >= 4, string.Join('\n', fight.Told));
        Assert.Equal(5, Mode.GetAliveHero().Count);
        // Exact equality is meant: in the idle fight not even a scratch is allowed.
        Assert.All(Mode.GetAliveHero(), hero => Assert.Equal(hero.characterHealth.HPMax, hero.characterHealth.HP));
        Assert.InRange(Mode.WaveEnemies.Count, 3, 5);
        // Idle waves send nothing to the server; the only request was the start, which Enter has
        // already served.
        Assert.Empty(fight.Serve());
    }

    [Fact]
    public void Who_beats_the_great_one_is_rewarded_and_fights_on()
    {
        using var fight = new CampaignFight();
        var map = fight.Enter(Great, heroes: 5, level: 30);
        var (points, stones) = (Client.Me.AdventureValue.NowValue, map.Data.GetDropItems(DisplayDropType.Boss)[0].Item);
        // Taken before the fight, because the reward is checked as a difference and the player may
        // own some already.
        var had = stones.NowAmount;
        map.FightBoss(null);
        Assert.Equal([$"Campaign.FightBoss [{Great},false]"], fight.Serve());
        Assert.Equal(points - 1, Client.Me.AdventureValue.NowValue);
        Assert.Equal(9001, Assert.Single(Mode.WaveEnemies).enemyDef!.ID);

        // Drops the events of the idle waves, so that the next StartWave is the boss's.
        fight.Told.Clear();
        fight.Until("GameScene_StartWave", 15);
        Assert.True(Mode.IsFightingBoss);
        Assert.All(Mode.GetAliveHero(), hero => Assert.False(hero.characterHealth.isNeverHurt));
        fight.Until("GameScene_EndWave", 60);
        // The wave is over, but the victory isn't reported yet; the request appears only after the
        // last blow has been shown.
        Assert.Empty(fight.Serve());
        CampaignFight.Pass(LastBlow);
        Assert.Equal([$"Campaign.GameWin [{Great},3,false]"], fight.Serve());
        Assert.Contains($"GameScene_End Campaign {Great} 3", fight.Told);
        Assert.InRange(stones.NowAmount - had, 2, 4);
        Assert.Equal(1053, Client.Campaign.ClearLevel); // An earlier boss does not lock the later stages.

        // One more second takes the mode from the reported victory back to searching, with
        // ordinary enemies ahead.
        CampaignFight.Pass(1);
        Assert.False(Mode.IsFightingBoss);
        Assert.Equal(CampaignGameState.Search, Mode.State);
        Assert.All(Mode.WaveEnemies, enemy => Assert.Equal(BossType.Normal, enemy.enemyDef!.BossType));
    }

    [Fact]
    public void The_sky_takes_the_colour_of_a_boss_who_rages_until_he_falls()
    {
        using var fight = new CampaignFight();
        fight.Enter(Great, heroes: 5, level: 30).FightBoss(null);
        fight.Serve();
        fight.Until("GameScene_StartWave", 15);
        var land = Scenes.Find<Field>()!;
        // The gloom is fully transparent at first, so the later value must come from the boss's
        // rage.
        Assert.Equal(0, land.Gloom.Low.A);
        var boss = Assert.Single(Mode.WaveEnemies).characterHealth;
        // Exactly half is enough to make him rage; the colour then has three seconds to fade in.
        boss.HP = boss.HPMax / 2;
        CampaignFight.Pass(3);
        Assert.InRange(land.Gloom.Low.A, .8f, 1);
        fight.Until("GameScene_EndWave", 60);
        fight.Serve();
        // The fading out is given three seconds beyond the pause for the last blow.
        CampaignFight.Pass(LastBlow + 3);
        Assert.InRange(land.Gloom.Low.A, 0, .01f);
    }

    /// <summary>
    /// Each case is a delay after the wave has begun to fight, to catch the enemies at different
    /// points of their waking.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(.1f)]
    [InlineData(.3f)]
    [InlineData(.5f)]
    [InlineData(.9f)]
    public void The_boss_comes_though_a_wave_was_just_waking(float seconds)
    {
        using var fight = new CampaignFight(seed: 4);
        var map = fight.Enter(Great, heroes: 5, level: 30);
        // Steps of .02 seconds hit the change of state closely enough to tell the shortest delays
        // apart.
        while (Mode.State != CampaignGameState.Fight)
            CampaignFight.Pass(.02f);
        CampaignFight.Pass(seconds);
        // Keeps hold of the old wave, to ask once the boss is there whether any of them still
        // lives.
        var wave = Mode.WaveEnemies;

        fight.Told.Clear();
        map.FightBoss(null);
        fight.Serve();
        Assert.True(GameManager.ins.NotInBattle);
        // The interrupted wave is closed as won, once and at the moment of the challenge, before
        // the boss's own wave starts.
        Assert.Equal([$"GameScene_EndWave Campaign {Great} True"], fight.Told);
        fight.Until("GameScene_StartWave", 15);
        Assert.DoesNotContain(wave, enemy => enemy && enemy.characterHealth.isAlive);
        Assert.Equal(BossType.Elite, Assert.Single(Mode.WaveEnemies).enemyDef!.BossType);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Fighters_stay_in_the_picture_and_texts_clear_of_each_other(bool boss)
    {
        using var fight = new CampaignFight();
        var map = fight.Enter(Great, heroes: 5, level: 12);
        GameUI.AdventurePlayBoard.Show();
        if (boss)
            GameUI.FightBossBoard.Show(map);
        fight.Serve();
        fight.Until("GameScene_StartWave", 15);

        CampaignFight.Pass(1.5f); // The view goes back from the great demon who has come.

        var (mostTexts, passing) = (0, false);
        // One look every quarter second: 15 seconds with a boss, 25 without.
        for (var look = 0; look < (boss ? 60 : 100); look++)
        {
            CampaignFight.Pass(.25f);
            foreach (var fighter in CharacterManager.allCharacters.Values.SelectMany(side => side).Where(static fighter => FightShow.Ins is { IsAlone: false, Now: not { Kind: BeatKind.Arrival } } // Newcomers leap in from outside.
                && fighter.Object.Active && fighter.characterHealth.isAlive && !fighter.characterRenderer.IsUnseen))
            {
                // Viewport coordinates run from 0 to 1 across the picture, so the ranges below are
                // shares of its width and height.
                var seen = QarnCamera.Instance.Cam.WorldToViewport(fighter.characterRenderer.Standing);
                var slack = boss ? .12f : .03f; // Who is hurled off may pass the edge for a moment.
                Assert.InRange(seen.X, -slack, 1 + slack);
                Assert.InRange(seen.Y, boss ? 0 : .13f, .8f); // Who only watches the idle fight sees no panels below it.
            }
            // Texts scaled to zero are hidden and don't count. The others become rectangles
            // centred on their place, with the preferred width and the font size as height.
            var texts = GameUI.UI.HUD.Object.GetAllBelow<HUDText>().FindAll(text => text.Place.LocalScale != Vector3.Zero).ConvertAll(text =>
            {
                var (at, width) = (text.Place.LocalPosition, text.txtHUD.PreferredWidth);
                return new Rect(at.X - width / 2, at.Y - text.txtHUD.Size / 2f, width, text.txtHUD.Size);
            });
            mostTexts = Math.Max(mostTexts, texts.Count);
            // A text may pass another while it leaves a face.
            var passed = passing;
            // Each text is compared only with those before it, so no pair is tested twice and none
            // with itself.
            passing = texts.Where((text, i) => texts.Take(i).Any(text.Overlaps)).Any();
            // Fails only if texts overlap in two looks running, that is, still a quarter of a
            // second later.
            Assert.False(passed && passing);
        }
        Assert.True(mostTexts >= (boss ? 2 : 1)); // Of a small wave, only the leading blow writes a number.
    }

    [Fact]
    public void Heroes_take_their_places_and_stand_while_they_strike()
    {
        using var fight = new CampaignFight();
        fight.Enter(Great, heroes: 5, level: 12).FightBoss(null);
        fight.Serve();
        var boss = Mode.WaveEnemies[0].transform;
        // The enemy area nearest to the boss is taken as his; the product below is positive when
        // its middle lies in front of him.
        var court = RoadLineManager.ins.roadLineDefs.roadLineEnemys.MinBy(area => Vector3.Distance(area.Place.Position, boss.Position))!;
        Assert.True(Vector3.Dot(boss.Forward, court.Place.Position - boss.Position) > 0, "He shows his back");
        fight.Told.Clear();
        fight.Until("GameScene_StartWave", 15);
        for (var i = 0; i < 20; i++)
        {
            CampaignFight.Pass(.1f);
            foreach (var hero in Mode.GetAliveHero())
                if (hero.characterState.IsCurrentState(CharacterFSM.State.Attack))
                    Assert.True(hero.characterControl.agent is { IsStopped: true } or { RemainingDistance: 0 }, $"{hero.index} slides");
        }
        var heroes = Mode.GetAliveHero();
        foreach (var hero in heroes)
            Assert.All(heroes, other => Assert.True(other == hero || Vector3.Distance(hero.transform.Position, other.transform.Position) > .75f));
    }

    [Fact]
    public void Who_loses_begins_anew()
    {
        using var fight = new CampaignFight();
        // Two heroes of level 1 can't win here, so the defeat comes from the fight itself, for
        // which 90 seconds are allowed.
        var map = fight.Enter(Great, heroes: 2, level: 1);
        map.FightBoss(null);
        fight.Serve();
        fight.Until($"GameScene_EndWave Campaign {Great} False", 90);
        CampaignFight.Pass(LastBlow);
        Assert.Equal([$"Campaign.GameFail [{Great}]"], fight.Serve());
        Assert.Contains($"GameScene_End Campaign {Great} 0", fight.Told);
        Assert.Empty(Mode.GetAliveHero());
        // The beaten team is gone when the defeat is reported and stands again about two seconds
        // later.
        CampaignFight.Pass(2.1f);
        Assert.Equal(2, Mode.GetAliveHero().Count);
        Assert.Equal(CampaignGameState.Search, Mode.State);
        fight.Told.Clear();
        fight.Until("GameScene_StartWave", 15);
    }

    [Fact]
    public void Who_challenges_the_boss_again_at_once_meets_him_once()
    {
        using var fight = new CampaignFight();
        var map = fight.Enter(Great, heroes: 2, level: 1);
        map.FightBoss(null);
        fight.Serve();
        fight.Told.Clear();
        fight.Until("GameScene_StartWave", 25);
        // Ends the fight as lost without waiting for the heroes to fall.
        Mode.Fail();
        CampaignFight.Pass(LastBlow);
        fight.Serve();
        map.FightBoss(null);
        fight.Serve();
        // Taken after the second challenge. A new beginning left over from the defeat would
        // replace them in the time that follows, and Same compares by reference, so equal
        // newcomers would fail too.
        var (boss, hero) = (Assert.Single(Mode.WaveEnemies), Hero.HeroList[0]);
        CampaignFight.Pass(1.7f);
        Assert.Same(boss, Assert.Single(Mode.WaveEnemies));
        Assert.Same(hero, Hero.HeroList[0]);
    }

    [Fact]
    public void An_earlier_victory_moves_nobody_who_has_been_beaten_since()
    {
        using var fight = new CampaignFight();
        var map = fight.Enter(Great, heroes: 5, level: 30);
        map.FightBoss(null);
        fight.Serve();
        fight.Told.Clear();
        fight.Until("GameScene_StartWave", 15);
        // Wins the first fight at once; its victory is then reported, and the second challenge
        // follows while the winners may still be waiting.
        Party.KillAll(Mode.WaveEnemies);
        CampaignFight.Pass(LastBlow);
        fight.Serve();
        map.FightBoss(null);
        fight.Serve();
        var boss = Assert.Single(Mode.WaveEnemies);
        Mode.Fail();
        CampaignFight.Pass(7); // Longer than the winners wait for the server.
        // If the old victory still took effect, the next wave would have replaced this boss.
        Assert.Same(boss, Assert.Single(Mode.WaveEnemies));
    }

    /// <summary>By stage: what those who serve its boss or come in its waves raise as long as they are there.</summary>
    [Theory]
    [InlineData(1005)]
    [InlineData(1045)]
    public void A_boss_is_no_stronger_at_the_next_attempt(int stage)
    {
        using var fight = new CampaignFight();
        var map = fight.Enter(stage, heroes: 5, level: 30);
        (float, float, float)? first = null;
        for (var attempt = 0; attempt < 4; attempt++)
        {
            map.FightBoss(null);
            fight.Serve();
            fight.Told.Clear();
            fight.Until("GameScene_StartWave", 25);
            // Searched by type, because other enemies may come with him in these stages.
            var boss = Mode.WaveEnemies.Find(enemy => enemy.enemyDef!.BossType == BossType.Elite)!;
            var strength = (boss.characterHealth.HPMax, boss.characterHealth.Armor, boss.characterAttack.Power);
            // The first attempt sets the measure and matches itself; the three later ones are
            // compared with it, so a bonus that stays behind shows up.
            Assert.Equal(first ??= strength, strength);
            Mode.Fail();
            CampaignFight.Pass(LastBlow);
            fight.Serve();
            CampaignFight.Pass(4); // The next wave already waits ahead.
        }
    }

    [Fact]
    public void A_new_artifact_helps_against_the_boss_and_what_the_idle_fight_has_brought_does_not()
    {
        using var fight = new CampaignFight();
        var artifact = Client.Me.Artifact;
        // Taken off before the heroes are made, so that plain is their power without it.
        Client.Me.Artifact = null;
        var map = fight.Enter(Great, heroes: 2, level: 30);
        var idle = Hero.HeroList[0]!;
        var plain = idle.characterAttack.Power;
        // Stands for what the idle fight may bring: a skill value a hundred times as high, and
        // more power from a buff.
        idle.characterSkill.skillSlots[0].args[0] *= 100;
        idle.characterBuff.buffPower.StartManual(5000, "", 0);

        Client.Me.Artifact = artifact;
        map.FightBoss(null);
        fight.Serve();
        var hero = Hero.HeroList[0]!;
        // The lower limit shows that the artifact counts, the upper one that the buff hasn't come
        // along.
        Assert.InRange(hero.characterAttack.Power, plain + 1, plain * 2);
        Assert.Equal(hero.info!.Skills[0].GetEffectParam(0), hero.characterSkill.skillSlots[0].args[0]);
    }

    [Fact]
    public void Who_leaves_gives_up()
    {
        using var fight = new CampaignFight();
        var map = fight.Enter(1002, heroes: 3, level: 1);
        Client.Game.CloseGame(null);
        Assert.Equal("GameScene_Abort Campaign 1002 0", fight.Told[^1]);
        // Mode and map are cleared within the call, whereas the scene changes only when time
        // passes.
        Assert.Equal((GameMode.None, null), (Client.Game.Mode, Client.Game.MapInfo));
        // The level's data outlives the fight, so nothing of it may stay attached to the enemies
        // there.
        Assert.All(map.LevelData!.EnemyGroups.SelectMany(group => group.Enemys), enemy => Assert.Null(enemy.HeroInfo));
        CampaignFight.Pass(.05f);
        Assert.Equal("EmptyScene", Scenes.Current);
        Assert.Null(GameModeCampaign.Ins);
    }

    [Fact]
    public void One_seed_gives_one_fight()
    {
        // Writes place and life of each fighter once a second for half a minute. The fight is
        // disposed at the end, so the next story starts afresh with its own seed.
        static string Story(ulong seed)
        {
            using var fight = new CampaignFight(seed);
            fight.Enter(Great, heroes: 5, level: 12).FightBoss(null);
            fight.Serve();
            var story = new StringWriter();
            for (var i = 0; i < 30; i++)
            {
                CampaignFight.Pass(1);
                foreach (var fighter in Mode.WaveEnemies.Concat<CharacterCom?>(Hero.HeroList))
                    if (fighter)
                        story.Write($"{fighter.transform.Position} {fighter.characterHealth.HP} ");
                story.WriteLine();
            }
            return story.ToString();
        }

        var first = Story(1);
        Assert.Equal(first, Story(1));
        // Guards the comparison above: a story that were empty or ignored the seed would also
        // equal itself.
        Assert.NotEqual(first, Story(2));
    }

    [Fact]
    public void A_great_skill_is_performed_in_the_idle_fight_now_and_then_if_no_page_lies_over_it()
    {
        using var fight = new CampaignFight();
        fight.Enter(1010, heroes: 5, level: 8);
        GameUI.AdventurePlayBoard.Show();
        Assert.True(IsPerformed(within: 20));
        CampaignFight.Pass(3);
        // About 80 offers within eight seconds are turned down, so performances keep a distance
        // from each other.
        Assert.False(IsPerformed(within: 8));
        GameUI.BuyAdvValueDialog.Show();
        Assert.False(IsPerformed(within: 12));
        GameUI.UI.Dialog.CloseUI();
        GameUI.NoticeTip.TipDatas.Clear(); // No server has answered the page.
        Assert.True(IsPerformed(within: 20));

        // Offers the strongest skill of the first living hero every tenth of a second, and tells
        // whether the show has taken a caster before the time is up. At least one hero must be
        // alive.
        static bool IsPerformed(float within)
        {
            for (var end = Time.Now + within; Time.Now < end; CampaignFight.Pass(.1f))
            {
                if (FightShow.Ins.Caster)
                    return true;
                foreach (var foe in Mode.WaveEnemies)
                    foe.characterHealth.isNeverHurt = true; // They would fall too soon.
                var hero = Party.Heroes(alive: true)[0];
                GameEvent.Ins.OnSkillPrepare(hero, new(), hero.characterSkill.skillSlots.Find(static slot => slot.IsStrongest)!);
            }
            return false;
        }
    }
}
