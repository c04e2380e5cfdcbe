/*
 * Tests the controls of a boss fight: skill buttons, portraits, pause, boost, the boss's life bar
 * and the fading of it all during great skills. Begin brings a CampaignFight to the start of the
 * boss's wave and returns the board; a test then presses buttons or changes fighters, lets time
 * run with CampaignFight.Pass and looks at the board. Hero.currentControledHero, FightShow.Ins,
 * GameManager.ins and UI are shared by the whole program, so each test holds its fight in a using
 * declaration. Buttons are pressed by calling their pointer methods in the order in which a mouse
 * would.
 */
using Game;
using GameClient;
using GameUI;

namespace Tests.Battle;

public class BattleControlTests
{
    /// <summary>A boss fight on its board, in which the controlled hero casts nothing by himself.</summary>
    static FightBossBoard Begin(CampaignFight fight, int stage = 1010)
    {
        var map = fight.Enter(stage, heroes: 5, level: 8, skilled: true);
        AdventurePlayBoard.Show();
        AdventurePlayBoard.instance!.FightBoss();
        fight.Serve();
        // Waits at most 15 seconds for the wave, as the fighters first have to get there; tests
        // that need the time before it start the fight themselves.
        fight.Until("GameScene_StartWave", 15);
        Hero.currentControledHero!.characterAi.Active = false;
        Assert.True(map.WaveInfo!.IsFightBoss);
        return FightBossBoard.instance!;
    }

    /// <summary>Lets a hero perform his great skill, as soon as all may watch it.</summary>
    /// <param name="caster">Null for the one whom the player leads.</param>
    static void Perform(Hero? caster = null)
    {
        caster ??= Hero.currentControledHero!;
        // Raises the announcement of the skill again and again until the show takes it up, and
        // fails after 5 seconds. Only the event is raised, so the skill itself is not cast and its
        // cooldown does not start.
        for (var end = Time.Now + 5; !FightShow.Ins.Caster; CampaignFight.Pass(.05f))
        {
            Assert.True(Time.Now < end);
            GameEvent.Ins.OnSkillPrepare(caster, new(), caster.characterSkill.skillSlots.Find(static slot => slot.IsStrongest)!);
        }
        // Gives the controls time to fade before the test looks at them.
        CampaignFight.Pass(.3f);
    }

    /// <summary>
    /// Up to 1 the rest shows one decimal, above that it is rounded up, so 1.2 reads 2. Beyond 1000
    /// nothing is shown.
    /// </summary>
    [Theory]
    [InlineData(.4f, "0.4")]
    [InlineData(1, "1.0")]
    [InlineData(1.2f, "2")]
    [InlineData(1000, "1000")]
    [InlineData(1000.5f, "")]
    public void A_skill_shows_its_cooldown(float left, string shown)
    {
        using var fight = new CampaignFight();
        var button = Begin(fight).Object.GetBelow<HeroSkillBar>()!.buttons[0];
        button.skillInfo!.currentCD = left;
        // Called directly, so that no time passes and the cooldown is exactly the one set above.
        button.UpdateCD();
        Assert.Equal(shown, button.cdTimeLabel.Value);
    }

    [Fact]
    public void The_towns_bar_leaves_a_boss_fight_and_serves_the_next_screen()
    {
        using var fight = new CampaignFight();
        Begin(fight);
        CampaignFight.Pass(1);
        var bar = BottomBoard.instance!.Object;
        Assert.False(bar.ActiveInTree);
        // Refresh builds the screen anew and must not bring the bar back into the fight.
        UI.Dialog.Refresh();
        CampaignFight.Pass(.1f);
        Assert.False(bar.ActiveInTree);
        HeroListBoard.Show();
        CampaignFight.Pass(.1f);
        Assert.True(bar.ActiveInTree);
        // Being active is not enough; the bar must also stand in its own place again.
        Assert.Equal(Vector2.Zero, bar.Rect!.AnchoredPosition);
    }

    [Fact]
    public void Controls_that_are_faded_for_a_great_skill_come_back_when_somebody_talks_about_them()
    {
        using var fight = new CampaignFight();
        var board = Begin(fight);
        // Multiplies the transparency of all groups from the button up to the root, since any of
        // them may fade it. Groups with a QuietButton are left out, because they fade for another
        // reason, when the player only watches.
        float Seen()
        {
            var alpha = 1f;
            for (var above = board.goButton.Place; above; above = above.Parent)
                alpha *= above.Object.Get<Group>() is var group && group && !above.Object.Get<QuietButton>() ? group.Alpha : 1;
            return alpha;
        }
        Perform();
        Assert.InRange(Seen(), 0, .5f);
        Assert.True(StepBack.IsAnyAway);

        StoryGuideDialog.Show(new() { Content = "点一下", HideFinger = true });
        // The game stands still while somebody talks, so the controls have to come back without
        // game time.
        GameManager.ins.HoldGame();
        CampaignFight.Pass(.5f);
        Assert.Equal(1, Seen(), .01f);
        Assert.False(StepBack.IsAnyAway);
        UI.Help.CloseUI();
    }

    [Fact]
    public void Controls_within_those_that_fade_are_as_clear_as_before_however_slow_the_frames_are()
    {
        using var fight = new CampaignFight();
        // A part that fades lies within another that fades. If each came back on its own terms,
        // the inner one could keep a rest of transparency.
        var inner = new SceneObject("inner", Begin(fight).Object.GetBelow<StepBack>()!.Place).Add<StepBack>();
        inner.OnlyNear = true;
        Perform();
        Assert.Equal((true, true), (StepBack.IsAnyAway, FightShow.Ins.IsAlone));
        // Ten frames of a quarter of a second are 2.5 seconds in very coarse steps, in which a
        // fade may not stop short of 1.
        for (var i = 0; i < 10; i++)
            GameLoop.RunFrame(.25f);
        Assert.False(StepBack.IsAnyAway);
        Assert.Equal(1, inner.Object.Get<Group>()!.Alpha);
    }

    [Fact]
    public void What_is_seldom_needed_fades_while_the_player_only_watches_and_comes_back_when_the_mouse_moves()
    {
        using var fight = new CampaignFight();
        var surrender = Begin(fight).goButton.Get<Group>()!;
        CampaignFight.Pass(6);
        Assert.InRange(surrender.Alpha, .3f, .5f);
        // Moves the pointer by 5 without pressing, which alone must count as a sign of the player.
        Input.Feed(Input.Pointer + new Vector2(5, 0), false);
        CampaignFight.Pass(.25f);
        Assert.True(surrender.Alpha > .7f);
    }

    [Fact]
    public void A_portrait_shines_while_its_heros_greatest_skill_is_ready()
    {
        using var fight = new CampaignFight();
        var portrait = Begin(fight).Object.GetBelow<AdventureHeroItem>()!;
        var shade = portrait.Object.GetBelow<PortraitShade>()!;
        var skill = Hero.currentControledHero!.characterSkill.Greatest!;
        // Goes through waiting, ready and waiting again, since the glow and the shade must change
        // in both directions. Each time .8 seconds let the change run its course.
        skill.currentCD = 100;
        CampaignFight.Pass(.8f);
        Assert.False(portrait.goReady.Active);
        Assert.True(shade.Color.A > 0);
        skill.ResetCD();
        CampaignFight.Pass(.8f);
        Assert.True(portrait.goReady.Active);
        Assert.Equal(0, shade.Color.A);
        skill.StartCd();
        CampaignFight.Pass(.8f);
        Assert.False(portrait.goReady.Active);
        Assert.True(shade.Color.A > 0);
    }

    [Fact]
    public void The_damage_list_follows_when_the_fight_counts_anew()
    {
        using var fight = new CampaignFight();
        var list = Begin(fight).Object.GetBelow<RealTimeDamage>()!;
        CampaignFight.Pass(3);
        CampaignFight.Mode.DamageStatis!.Restart();
        CampaignFight.Pass(3);
        var best = CampaignFight.Mode.DamageStatis.MineDamages[0];
        Assert.True(best.Damage > 0);
        // The list must show the very record that the new count uses; one kept from before the
        // restart would no longer grow.
        Assert.Same(best, list.GetItem(best.Hero)!.GetDamageInfo());
    }

    /// <summary>Whoever left then would lose the victory.</summary>
    [Fact]
    public void A_fight_is_not_paused_between_the_last_blow_and_its_report()
    {
        using var fight = new CampaignFight();
        var pause = Begin(fight).Object.GetBelow<PauseButton>()!;
        // The first press shows that the button works, so that the second one, after the round is
        // finished, can fail only because of the round.
        pause.OnPointerClick(null!);
        Assert.Equal(UIType.Dialog_Pause, UI.Dialog.CurrentDialog);
        PauseDialog.Resume();
        CampaignFight.Mode.RoundFinsh(true);
        pause.OnPointerClick(null!);
        Assert.Equal(UIType.None, UI.Dialog.CurrentDialog);
    }

    [Fact]
    public void A_tap_casts_the_skill()
    {
        using var fight = new CampaignFight();
        var button = Begin(fight).Object.GetBelow<HeroSkillBar>()!.buttons[0];
        button.skillInfo!.currentCD = 0;
        CampaignFight.Pass(1);
        // After a second the skill is still ready, so nobody else has cast it, and the cooldown
        // below can only come from the tap.
        Assert.Equal(0, button.skillInfo.currentCD, .05f);
        button.OnPointerClick(null!);
        CampaignFight.Pass(2);
        Assert.True(button.skillInfo.currentCD > 0);
    }

    /// <summary>
    /// The words name the four hindrances: faint, silence, another skill under way and a blow just
    /// taken. The null row has none of them and must cast.
    /// </summary>
    [Theory]
    [InlineData("晕眩")]
    [InlineData("沉默")]
    [InlineData("出招中")]
    [InlineData("受击中")]
    [InlineData(null)]
    public void A_tap_that_comes_to_nothing_says_why(string? why)
    {
        using var fight = new CampaignFight();
        var board = Begin(fight);
        var button = board.Object.GetBelow<HeroSkillBar>()!.buttons[0];
        CampaignFight.Pass(1);
        button.skillInfo!.currentCD = 0;
        var hero = Hero.currentControledHero!;
        if (why == "晕眩")
            BuffFaint.Faint(hero, 3, "", 0);
        hero.characterSkill.silent = why == "沉默";
        if (why == "出招中")
            hero.characterSkill.UseSkill(1, hero.transform.Position, false, null, null);
        if (why == "受击中")
            hero.characterState.ProcessEvent(CharacterFSM.Event.Stun);
        if (why is { })
            CampaignFight.Mode.GetAliveHero().Find(one => one != hero)!.characterHealth.hud!.Explain(why); // What is said of another tells nothing of him.
        CampaignFight.Pass(.05f);
        button.OnPointerClick(null!);
        button.OnPointerUp(null!); // A mouse tells both.
        CampaignFight.Pass(.05f);
        string[] reasons = ["晕眩", "沉默", "出招中", "受击中"];
        // Looks only at words that belong to this hero. SingleOrDefault gives null if none of the
        // four is there and fails if there are two, so a click and the release after it may
        // explain themselves only once.
        Assert.Equal(why, UI.HUD.Object.GetAllBelow<HUDText>().FindAll(text => text.Owner == hero.characterHealth.hud).Select(static text => text.txtHUD.Value).SingleOrDefault(reasons.Contains));
        Assert.Equal(why is null, button.skillInfo.currentCD > 0);
        Assert.Equal(why is null or "出招中", board.figthHeroItems[hero.index].goSkill.Active); // The portrait shows what he casts.
    }

    /// <summary>No word over him could be read.</summary>
    [Fact]
    public void A_tap_that_comes_to_nothing_is_refused_visibly_while_somebody_is_filmed_alone()
    {
        using var fight = new CampaignFight();
        var button = Begin(fight).Object.GetBelow<HeroSkillBar>()!.buttons[0];
        Perform();
        BuffFaint.Faint(Hero.currentControledHero!, 3, "", 0);
        // The skill is ready, so the refusal can come only from the faint and not from a cooldown.
        button.skillInfo!.ResetCD();
        CampaignFight.Pass(.05f);
        button.OnPointerDown(null!);
        button.OnPointerClick(null!);
        Assert.True(button.refusal[0].Active);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_great_skill_that_is_pressed_while_all_watch_another_is_named_at_its_hero(bool strikes)
    {
        using var fight = new CampaignFight();
        var bar = Begin(fight).Object.GetBelow<HeroSkillBar>()!;
        // Takes a hero whose greatest skill strikes foes or one whose skill does not, as both
        // kinds must be named. Another hero then performs, so that all watch somebody else.
        var hero = CampaignFight.Mode.GetAliveHero().Find(hero => hero.characterSkill.Greatest!.StrikesFoes == strikes)!;
        hero.SetControled();
        hero.characterAi.Active = false;
        Perform(CampaignFight.Mode.GetAliveHero().Find(one => one != hero));
        var skill = hero.characterSkill.Greatest!;
        skill.ResetCD();
        // The bar needs a moment to show the skills of the hero who has just been given control.
        CampaignFight.Pass(.05f);
        bar.buttons.First(button => button.skillInfo == skill).OnPointerClick(null!);
        CampaignFight.Pass(.1f);
        Assert.True(HUDSpace.Says(skill.clientInfo!.Data.Name, over: hero.characterHealth.hud));
    }

    [Fact]
    public void What_is_said_of_somebody_who_is_filmed_alone_stands_at_him_when_all_are_seen_again()
    {
        using var fight = new CampaignFight();
        Begin(fight);
        Perform();
        var caster = Hero.currentControledHero!;
        // Said while the caster is filmed alone, when the word has no usual place on the screen.
        caster.characterHealth.hud!.Explain("晕眩");
        var word = UI.HUD.Object.GetAllBelow<HUDText>().Find(static text => text.txtHUD.Value == "晕眩")!;
        for (var end = Time.Now + 3; FightShow.Ins.IsAlone; CampaignFight.Pass(.05f))
            Assert.True(Time.Now < end);
        var head = SeenFighter.Of(caster.c, Camera.Main!)!.Value.Head;
        Assert.True(word.Object.Active);
        // The centre of the word may be away from that of the head by the head's height and half
        // the word's width, which allows it to stand above or beside it.
        Assert.InRange((word.Room.Center - head.Center).Length, 0, head.Height + word.Room.Width / 2);
    }

    [Fact]
    public void A_skill_that_is_dragged_back_to_its_button_is_not_cast()
    {
        using var fight = new CampaignFight();
        var bar = Begin(fight).Object.GetBelow<HeroSkillBar>()!;
        // The leader at the start may have no skill that is aimed, so control goes to the first
        // hero with one.
        Hero.HeroList.First(static hero => hero!.characterSkill.skillSlots.Exists(IsAimed))!.SetControled();
        CampaignFight.Pass(1);
        var button = bar.buttons.First(static button => IsAimed(button.skillInfo!));
        button.skillInfo!.ResetCD();
        CampaignFight.Pass(.05f);
        button.OnPointerDown(null!);
        // Leaving and entering again is what a drag back looks like. A click follows, since press
        // and release are on the same button, and it must not count as a tap.
        button.OnPointerLeave(null!);
        button.OnPointerEnter(null!);
        button.OnPointerClick(null!);
        button.OnPointerUp(null!);
        CampaignFight.Pass(.1f);
        Assert.Equal(0, button.skillInfo.currentCD);

        static bool IsAimed(CharacterSkillSlot slot) => slot is { isPassive: false, unlocked: true, skillObject.runeInfo.runeType: not SkillRuneType.None };
    }

    [Fact]
    public void A_press_that_is_broken_off_casts_nothing()
    {
        using var fight = new CampaignFight();
        var button = Begin(fight).Object.GetBelow<HeroSkillBar>()!.buttons[0];
        button.skillInfo!.ResetCD();
        CampaignFight.Pass(.05f);
        button.OnPointerDown(null!);
        // The press is broken off while the button is down, so the release after it belongs to
        // nothing.
        Pointers.BreakOff();
        button.OnPointerUp(null!);
        CampaignFight.Pass(.1f);
        Assert.Equal(0, button.skillInfo.currentCD);
    }

    [Fact]
    public void Control_passes_on_when_one_sees_the_leader_fall_and_no_press_meant_for_him_casts_for_another()
    {
        using var fight = new CampaignFight();
        var board = Begin(fight);
        var (bar, portraits) = (board.Object.GetBelow<HeroSkillBar>()!, board.figthHeroItems);
        CampaignFight.Pass(1);
        var (fallen, name, button) = (Hero.currentControledHero!, bar.txtName.Value, bar.buttons[0]);
        button.skillInfo!.ResetCD();
        fallen.characterHealth.Suicide();
        CampaignFight.Pass(.05f);
        var next = Hero.currentControledHero!;
        next.characterAi.Active = false;
        Assert.NotSame(fallen, next);
        // Control has passed on already, but the bar keeps the old name, the portrait shows no
        // death and the next hero has no leader's colour until the fall can be seen.
        Assert.Equal((name, false, HUDProgressBase.Blue), (bar.txtName.Value, portraits[0].goDie.Active, next.LifeColor));
        // A whole tap in between must cast nothing for the next hero and say at the bar's hero
        // that he has fallen.
        Hold(true);
        Hold(false);
        Assert.Contains(UI.HUD.Object.GetAllBelow<HUDText>(), static text => text.txtHUD.Value == "倒下");

        // This press begins while the bar still shows the fallen one and is held until it shows
        // the next.
        Hold(true);
        for (var end = Time.Now + 1.5; !fallen.characterRenderer.HasFallen; GameLoop.RunFrame(1 / 60f))
            Assert.True(Time.Now < end);
        CampaignFight.Pass(.05f);
        Assert.Equal((false, true, HUDProgressBase.Green), (name == bar.txtName.Value, portraits[0].goDie.Active, next.LifeColor));
        // With all skills ready, a cooldown cannot be what keeps the next two releases from
        // casting.
        next.characterSkill.ResetCD();
        Hold(false);
        // Right after the change even a new press is refused, as the player may have meant it for
        // the one before.
        Hold(true);
        Assert.True(button.refusal[0].Active);
        Hold(false);
        Assert.Equal(0, button.skillInfo!.currentCD);
        // Casts another skill for the new leader past the buttons. He is busy with it while the
        // first button is already ready again.
        SkillButton.Cast(next, bar.buttons[1].skillIndex);
        CampaignFight.Pass(.5f);
        Assert.Equal((true, true), (next.characterState.IsCurrentState(CharacterFSM.State.Skill), button.IsReady));
        CampaignFight.Pass(1.5f);
        Hold(true);
        Hold(false);
        Assert.True(button.skillInfo.currentCD > 0);

        // Goes through the real pointer at the centre of the button, so that a press can last over
        // several frames and over the change of leader.
        void Hold(bool isHeld)
        {
            var rect = button.Object.Rect!;
            Input.Feed(Pointers.ToScreen(rect.ToWorld((Vector3)rect.Area.Center)), isHeld);
            CampaignFight.Pass(.05f);
        }
    }

    [Fact]
    public void A_press_on_the_way_to_a_fight_is_refused_visibly()
    {
        using var fight = new CampaignFight();
        fight.Enter(1010, heroes: 5, level: 8, skilled: true);
        AdventurePlayBoard.Show();
        AdventurePlayBoard.instance!.FightBoss();
        fight.Serve();
        CampaignFight.Pass(.5f);
        var button = FightBossBoard.instance!.Object.GetBelow<HeroSkillBar>()!.buttons[0];
        button.skillInfo!.ResetCD();
        CampaignFight.Pass(.05f);
        // Shows that the heroes are still on their way, which is the only hindrance here, as the
        // cooldown is reset.
        Assert.True(GameManager.ins.NotInBattle);
        button.OnPointerDown(null!);
        button.OnPointerClick(null!);
        Assert.True(button.refusal[0].Active);
        CampaignFight.Pass(.05f);
        Assert.Equal(0, button.skillInfo.currentCD);
    }

    /// <summary>The controls have faded then.</summary>
    [Fact]
    public void A_press_shows_nothing_while_a_great_demon_comes_and_at_the_last_blow()
    {
        using var fight = new CampaignFight();
        fight.Enter(1010, heroes: 5, level: 8, skilled: true);
        AdventurePlayBoard.Show();
        AdventurePlayBoard.instance!.FightBoss();
        fight.Serve();
        var button = FightBossBoard.instance!.Object.GetBelow<HeroSkillBar>()!.buttons[0];
        PressWhen(static () => FightShow.Ins.IsPresenting);
        CampaignFight.Pass(3);
        CampaignFight.Mode.WaveEnemies[0].characterHealth.Suicide();
        PressWhen(static () => FightShow.Ins.Now is { Kind: BeatKind.LastBlow });

        // Starts a cooldown so that the press has a reason to be refused. At other times the
        // button would show that, as the next test checks.
        void PressWhen(Func<bool> isTime)
        {
            for (var end = Time.Now + 15; !isTime(); CampaignFight.Pass(.05f))
                Assert.True(Time.Now < end);
            button.skillInfo!.StartCd();
            button.UpdateCD();
            button.OnPointerDown(null!);
            button.OnPointerClick(null!);
            Assert.False(button.refusal[0].Active);
        }
    }

    [Fact]
    public void A_skill_that_the_hero_has_just_cast_by_himself_refuses_a_press_visibly()
    {
        using var fight = new CampaignFight();
        var button = Begin(fight).Object.GetBelow<HeroSkillBar>()!.buttons[0];
        var slot = button.skillInfo!;
        // The cooldown starts between press and click, as if the hero had cast the skill under the
        // player's finger.
        Press(slot.StartCd);
        Assert.True(button.refusal[0].Active);
        CampaignFight.Pass(1);

        Press();
        Assert.True(slot.currentCD > 0);
        button.OnPointerDown(null!);
        Assert.False(button.refusal[0].Active); // The second one of two quick presses isn't too early.
        CampaignFight.Pass(1);

        slot.StartCd();
        CampaignFight.Pass(.05f);
        button.OnPointerDown(null!);
        Assert.True(button.refusal[0].Active);
        // The skill gets ready while the button is held, so the click casts after all and must
        // take back the refusal.
        slot.ResetCD();
        CampaignFight.Pass(.05f);
        button.OnPointerClick(null!);
        CampaignFight.Pass(.05f);
        Assert.Equal((true, false), (slot.currentCD > 0, button.refusal[0].Active));

        void Press(Action? meanwhile = null)
        {
            slot.ResetCD();
            CampaignFight.Pass(.05f);
            button.OnPointerDown(null!);
            meanwhile?.Invoke();
            CampaignFight.Pass(.05f);
            button.OnPointerClick(null!);
            CampaignFight.Pass(.05f);
        }
    }

    [Fact]
    public void Who_changes_the_leader_before_one_sees_him_fall_leads_the_next_one_at_once()
    {
        using var fight = new CampaignFight();
        var bar = Begin(fight).Object.GetBelow<HeroSkillBar>()!;
        Hero.currentControledHero!.characterHealth.Suicide();
        // The leader's fall has not been seen yet. Each tap on the change must show the next hero
        // at once, with the name, the skills and the colour all agreeing.
        foreach (var next in new[] { 1, 2 })
        {
            bar.change.OnPointerClick(null!);
            CampaignFight.Pass(.05f);
            Assert.Equal((next, Hero.HeroList[next]!.info!.Data.Data.Name, true), (Hero.currentControledHero.index, bar.txtName.Value, bar.buttons[0].skillInfo!.controlByPlayer));
            // Exactly one hero may wear the mark of the leader, or the one before would have kept
            // his.
            Assert.Single(Hero.HeroList, static hero => hero && hero.characterRenderer.Side == Hero.currentControledHero.characterRenderer.Side);
        }
    }

    [Fact]
    public void Without_auto_fight_the_shown_skills_wait_for_the_player()
    {
        using var fight = new CampaignFight();
        var bar = Begin(fight).Object.GetBelow<HeroSkillBar>()!;
        var leader = Hero.currentControledHero!;
        var other = Hero.HeroList.First(hero => hero != leader)!;
        foreach (var isAuto in new[] { false, true })
        {
            UIInterface.ToggleAutoAttack(isAuto);
            // Without auto fight the leader has no skill to use by himself, while the others keep
            // theirs.
            Assert.Equal((isAuto, true), (leader.characterAi.AI!.useableSkills!.Count > 0, other.characterAi.AI!.useableSkills!.Count > 0));
        }
        UIInterface.ToggleAutoAttack(false);
        bar.Object.Active = false;
        // Once the bar is hidden nobody could press for him, so his skills go back to him even
        // without auto fight.
        Assert.NotEmpty(leader.characterAi.AI!.useableSkills!);
    }

    /// <summary>Else a breath would be over before one has seen it.</summary>
    [Fact]
    public void While_a_stun_helps_time_passes_as_usual_for_who_leads_by_hand()
    {
        using var fight = new CampaignFight();
        var boost = Begin(fight, 1009).Object.GetBelow<BoostFightButton>()!;
        boost.SetState(true);
        CampaignFight.Pass(1);
        CharacterSkill boss = Assert.Single(CampaignFight.Mode.WaveEnemies).characterSkill;
        // Stops all fighters, so that no other cast or blow changes the speed and only the boss's
        // skill below does.
        foreach (var fighter in CampaignFight.Mode.GetAliveHero().Append<CharacterCom>(boss))
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
        CampaignFight.Pass(5);
        Expect(2);
        Assert.True(FocusFingerTip.PlayerWatches);
        // Begins the time in which a stun would help, and for a leader led by hand the boosted
        // pace of 2 drops to 1.
        boss.UseSkill(boss.Greatest!.index, Hero.currentControledHero!.transform.Position, false, null, null);
        Expect(1);
        Assert.False(FocusFingerTip.PlayerWatches); // The names of the skills are back.
        GameManager.ins.PauseGame();
        Expect(0);
        GameManager.ins.ResumeGame();
        Expect(1);
        UIInterface.ToggleAutoAttack(true);
        Expect(2);
        UIInterface.ToggleAutoAttack(false);
        Expect(1);
        // Switching the boost off and on may not bring back the double speed while the skill still
        // goes on.
        boost.SetState(false);
        boost.SetState(true);
        Expect(1);
        GameManager.ins.TimeScale = Time.Scale = .5f; // A script keeps its own pace.
        Expect(.5f);
        // The faint breaks off the skill, but the end of that time may not touch the pace a script
        // has set. Only a new press of the boost does.
        boss.characterState.ProcessEvent(CharacterFSM.Event.Faint);
        Expect(.5f);
        boost.SetState(true);
        Expect(2);
        boost.Object.Active = false; // Another menu keeps its own pace, too.
        Expect(1);

        // Lets three frames pass before it looks, as the speed is adjusted in the frames. The
        // button must stay lit throughout, so that a slower pace doesn't look like a boost
        // switched off.
        void Expect(float speed)
        {
            for (var i = 0; i < 3; i++)
                GameLoop.RunFrame(1 / 60f);
            Assert.Equal((speed, true), (Time.Scale, boost.Selected[0].Active));
        }
    }

    [Fact]
    public void Only_who_has_living_company_can_hand_over_control()
    {
        using var fight = new CampaignFight();
        var change = Begin(fight).Object.GetBelow<HeroSkillBar>()!.change.Object;
        Assert.True(change.Active);
        // Only the leader is left alive, and then nobody remains to whom control could go.
        foreach (var hero in Hero.HeroList)
            if (hero && !hero.isControled)
                hero.characterHealth.Suicide();
        CampaignFight.Pass(.1f);
        Assert.False(change.Active);
    }

    /// <summary>
    /// A segment is a third of the full life. Of 12000 it is 4000, so 7000 is one whole segment and
    /// .75 of the next, shown as x2. At 8000 exactly two are full, which must read x2 and 1 and not
    /// x3 and 0.
    /// </summary>
    [Theory]
    [InlineData(6000, 3000, "x2", .5f)]
    [InlineData(12000, 8000, "x2", 1)]
    [InlineData(12000, 7000, "x2", .75f)]
    [InlineData(3000, 10, "x1", .01f)]
    [InlineData(1069356, 1069356, "x3", 1)]
    public void The_bar_of_a_boss_has_a_segment_for_each_third_of_his_life(float full, float life, string count, float fill)
    {
        using var fight = new CampaignFight();
        var board = Begin(fight);
        var boss = CampaignFight.Mode.WaveEnemies[0];
        boss.characterHealth.HPMax = full;
        boss.characterHealth.HP = life;
        board.ShowBossHP(boss.enemyDef!, boss.characterHealth);
        // While the game is paused nobody can hurt the boss, but the bar still needs a few frames
        // to reach its value.
        GameManager.ins.PauseGame();
        for (var i = 0; i < 6; i++)
            GameLoop.RunFrame(1 / 60f);
        var bar = board.enemyHPProgress;
        Assert.Equal((count, fill), (bar.txtCount!.Value, bar.imageFore!.FillAmount));
        Assert.True(bar.imageFore.Active && bar.imageFore.Rect.Width > 0);
    }

    [Fact]
    public void A_refused_result_frees_the_boards()
    {
        using var fight = new CampaignFight();
        Begin(fight);
        CampaignFight.Pass(1);
        CampaignFight.Mode.WaveEnemies[0].characterHealth.Suicide();
        // Waits until the victory has been reported, so that there is a result for the server to
        // refuse.
        CampaignFight.Pass(GameManager.ins.delayTime + .2f);
        CampaignFight.Refuse();
        Assert.Equal(UIType.Menu_AdventurePlay, UI.Dialog.CurrentMenu);
        Assert.False(FightGate.IsFightingBoss);
    }

    [Fact]
    public void Potions_heal_the_heroes_after_a_victory()
    {
        using var fight = new CampaignFight();
        Begin(fight);
        var health = Hero.HeroList[4]!.characterHealth;
        CampaignFight.Pass(1);
        CampaignFight.Mode.WaveEnemies[0].characterHealth.Suicide();
        CampaignFight.Pass(GameManager.ins.delayTime + .2f);
        fight.Serve(); // The heroes go on when the result is known.
        CampaignFight.Pass(2.1f);
        // Set only after the result is known and the heroes have gone on, so the healing must come
        // from the potions of the time after the fight.
        health.HP = 1;
        CampaignFight.Pass(.5f);
        Assert.Equal(health.HPMax, health.HP);
    }
}
