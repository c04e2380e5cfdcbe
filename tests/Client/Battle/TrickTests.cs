/*
 * Plays boss stages of the campaign and checks the demons' tricks, the heroes' answers and what
 * the player gets to see of both. Cast enters a stage, silences both sides and starts the trick. A
 * test then lets time pass with CampaignFight.Pass and replies with Answer, which spawns a skill
 * directly, or with Press and Perform, which go through a hero's own casting. Results are read
 * from the fighters, or from FightShow and the HUD once the view is switched on. Times count from
 * the cast, so changing one wait shifts those after it.
 */
using Game;
using GameClient;

namespace Tests.Battle;

/// <summary>Great demons whom players meet again have tricks, and each trick can be answered by heroes as the tips on the loading page say.</summary>
public sealed class TrickTests : IDisposable
{
    readonly CampaignFight fight = new();

    public void Dispose() => fight.Dispose();

    /// <summary>Lets the boss of a stage cast his last active skill before heroes who only stand there.</summary>
    CharacterSkillSlot Cast(int stage, bool skilled = false)
    {
        fight.Enter(stage, heroes: 3, level: 60, skilled).FightBoss(null);
        fight.Serve();
        fight.Told.Clear();
        fight.Until("GameScene_StartWave", 15);
        CampaignFight.Pass(.6f); // Enemies can't be hurt in their first moment.
        CharacterSkill boss = Assert.Single(CampaignFight.Mode.WaveEnemies).characterSkill;
        // With both sides idle, nothing but the trick and the test's own casts should happen. A
        // test that needs the demon to act must switch him on again.
        foreach (var fighter in CampaignFight.Mode.GetAliveHero().Append<CharacterCom>(boss))
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
        // Half his life leaves room for healing to show, and for tests that lower it further.
        boss.characterHealth.HP = boss.characterHealth.HPMax / 2;
        // Passive and locked slots are skipped, so the trick is the last slot that he can really
        // cast.
        var trick = boss.skillSlots.FindLast(static slot => slot is { unlocked: true, isPassive: false })!;
        boss.UseSkill(trick.index, CampaignFight.Mode.GetAliveHero()[0].transform.Position, false, null, null);
        return trick;
    }

    /// <summary>
    /// The trick only tells whom to strike. The skill appears at once without the hero's wind-up,
    /// and half a second passes before the caller goes on. The hit value stays on the first hero:
    /// 1e4 is there to make blows land, and -1e6 to make them miss.
    /// </summary>
    static void Answer(CharacterSkillSlot trick, string skill, float hit = 1e4f)
    {
        var hero = CampaignFight.Mode.GetAliveHero()[0];
        hero.characterAttack.Hit = hit;
        SkillBase.SpawnSkill(Resources.Load<SkillBase>(skill)!, new([1, 4, 4, 4], default) { user = hero, target = trick.Owner, ClientInfo = Heroes.Skill() }, true);
        CampaignFight.Pass(.5f);
    }

    /// <summary>His row names it, and his body needs to know nothing of it.</summary>
    [Fact]
    public void One_sees_a_demons_fourth_trick_as_well()
    {
        const int kite = 9122, hammer = 900401;
        // Must come before Cast: the skill is appended to the demon's row, and Cast takes the last
        // usable slot when the fight is on.
        Client.Hero.GetBaseData(kite)!.Skills.Add(Client.Skill[hammer]!);
        var trick = Cast(1008);
        CampaignFight.Pass(.3f);
        Assert.Equal((hammer, trick), (trick.clientInfo!.Data.ID, FightShow.Ins.Now?.Skill));
    }

    [Fact]
    public void One_sees_a_shared_blow_announced_round_its_target()
    {
        Cast(1022);
        CampaignFight.Pass(.1f);
        var target = CampaignFight.Mode.GetAliveHero()[0].characterRenderer;
        // Other effects may be about, so only one with a PotSprite below it counts as the mark.
        var mark = Assert.Single(Scenes.FindAll<EffectAutoDespawn>(), static effect => effect.Object.GetBelow<PotSprite>());
        Assert.InRange(Vector3.Distance(mark.Place.Position, target.Standing), 0, 1);
    }

    [Fact]
    public void One_sees_whom_an_artifact_strikes_whatever_else_one_watches()
    {
        Cast(1009);
        QarnCamera.Instance.Cam.Active = GameUI.UI.HUD.Object.Active = GameManager.ins.IsShow = true; // The player looks on.
        Client.Me.Artifact = new(new ArtifactData(new PrimaryAttr { Attack = 200 }));
        var user = CampaignFight.Mode.GetAliveHero()[0];
        UIInterface.ReleaseArtifactSkill(new() { skillObject = Resources.Load<SkillBase>("skill/750004"), args = [1, 3], skillInfo = new([], default) { user = user } });
        CampaignFight.Pass(.4f);
        // Makes sure that the show is about somebody else; otherwise the number below would prove
        // nothing about the artifact.
        Assert.NotEqual(user.c, FightShow.Ins.Now?.Striker.Body.c);
        Assert.Contains(GameUI.UI.HUD.Object.GetAllBelow<HUDText>(), static text => text.Tally is { } && text.txtHUD.Value.StartsWith('-'));
    }

    /// <summary>The first hero lends himself to it, and may be about to strike with a skill of his own.</summary>
    [Fact]
    public void What_an_artifact_does_is_no_part_of_the_great_skill_that_one_watches()
    {
        Cast(1009, skilled: true);
        QarnCamera.Instance.Cam.Active = GameUI.UI.HUD.Object.Active = GameManager.ins.IsShow = true; // The player looks on.
        // Leaves the demon's own trick time to end, so that the hero's great skill can be shown.
        CampaignFight.Pass(6);
        Client.Me.Artifact = new(new ArtifactData(new PrimaryAttr { Attack = 200 }));
        var user = CampaignFight.Mode.GetAliveHero()[0];
        Perform(user);
        CampaignFight.Pass(.1f);
        user.characterAttack.Hit = 1e4f;
        UIInterface.ReleaseArtifactSkill(new() { skillObject = Resources.Load<SkillBase>("skill/750004"), args = [1, 3], skillInfo = new([], default) { user = user } });
        CampaignFight.Pass(.3f);
        // The artifact has had .3 seconds to strike. From here the hero's own blows are to miss,
        // so that a landing in the watched skill can't be put down to him.
        user.characterAttack.Hit = -1e6f;
        var landed = false;
        FightShow.Ins.Director.Landed += _ => landed = true;
        CampaignFight.Pass(.9f);
        // The great skill must still be on show, and no landing may have been counted for it.
        Assert.Equal((BeatKind.GreatSkill, false), (FightShow.Ins.Now?.Kind, landed));
    }

    /// <summary>Whom the player leads does nothing by himself.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_blow_misses_who_gets_out_of_its_marked_place_in_time(bool isAutomatic)
    {
        Cast(1023);
        UIInterface.ToggleAutoAttack(isAutomatic);
        CampaignFight.Pass(3);
        var demon = CampaignFight.Mode.WaveEnemies[0].characterSkill;
        var (led, aimedAt) = (Hero.currentControledHero!, CampaignFight.Mode.GetAliveHero().Find(static hero => !hero.isControled)!);
        // He has to stay where the blow is aimed; only the led hero may step aside.
        aimedAt.characterAi.AutoAvoidSkill = false;
        // Puts the led hero 1.5 behind the target as seen from the demon: with the demon at 0 and
        // the target at 4, he stands at 5.5, near enough to be in danger.
        led.transform.Position = aimedAt.transform.Position + (aimedAt.transform.Position - demon.transform.Position).Normalized * 1.5f;
        var missed = new List<Character>();
        GameEvent.Ins.OnMiss += (_, on) => missed.Add(on.c);
        var stone = demon.skillSlots.Find(static slot => slot.skillObject is { runeInfo.runeType: SkillRuneType.Circle })!;
        // With so high a hit value, chance should cause no miss, and whoever is missed has left
        // the place.
        demon.characterAttack.Hit = 1e4f;
        demon.UseSkill(stone.index, aimedAt.transform.Position, false, null, null);
        CampaignFight.Pass(1.1f);
        // Under automatic control the led hero gets out and is the only one missed. Otherwise he
        // stands still, and nobody is missed.
        Assert.Equal(isAutomatic ? [led.c] : [], missed);
    }

    [Fact]
    public void What_a_demon_brings_down_on_all_lands_also_if_it_hits_nobody()
    {
        var demon = Cast(1009).Owner!;
        QarnCamera.Instance.Cam.Active = GameUI.UI.HUD.Object.Active = GameManager.ins.IsShow = true; // The player looks on.
        demon.characterAttack.Hit = demon.characterAttack.Critical = -1e6f;
        CampaignFight.Pass(3);
        // No wounds shows that the blow met nobody, and HasLanded that the show went through its
        // landing all the same.
        Assert.True(FightShow.Ins.Now is { Kind: BeatKind.Wrath, HasLanded: true, Wounds.Count: 0 });
    }

    [Theory]
    [InlineData(1009, false)]
    [InlineData(1016, false)]
    [InlineData(1018, false)]
    [InlineData(1026, false)]
    [InlineData(1027, false)]
    [InlineData(1028, false)]
    [InlineData(1038, true)]
    [InlineData(1026, false, "skill/803501")]
    public void Who_faints_or_flinches_while_he_draws_breath_forgets_what_for(int stage, bool isFirm, string stun = "skill/803602")
    {
        var trick = Cast(stage);
        var comes = false;
        // Subscribed after Cast, while he still draws breath, so it tells whether the trick is
        // released afterwards. By the check 3.5 seconds have passed since the cast: 1 before the
        // answer, .5 within it and 2 after.
        trick.Owner!.OnSkillSpawned += _ => comes = true;
        trick.Owner.characterAttack.AttackCdTimer = 9; // His next blow has long been ready.
        CampaignFight.Pass(1);
        Answer(trick, stun);
        CampaignFight.Pass(2);
        Assert.Equal(isFirm, comes);
    }

    /// <summary>So long a player needs to see it, to think of the right skill and to press it.</summary>
    [Fact]
    public void Who_presses_a_stun_nearly_two_seconds_after_a_demon_begins_to_draw_breath_breaks_it_off()
    {
        const int stunner = 8036;
        var trick = Cast(1009, skilled: true);
        CampaignFight.Pass(1.9f);
        var hero = CampaignFight.Mode.GetAliveHero().Find(static hero => hero.info!.Data.Data.ID == stunner)!;
        hero.characterAttack.Hit = 1e4f;
        // Goes through the hero's own casting rather than Answer, so his wind-up counts as well.
        // The stun has to arrive in time although it is pressed only after 1.9 seconds.
        hero.characterSkill.UseSkill(1, trick.Owner!.transform.Position, false, null, null);
        var comes = false;
        trick.Owner.OnSkillSpawned += _ => comes = true;
        CampaignFight.Pass(1.5f);
        Assert.False(comes);
    }

    [Theory]
    [InlineData(1008, "skill/803902")]
    [InlineData(1015, "skill/803902")]
    [InlineData(1015, "skill/803302")]
    [InlineData(1037, "skill/803902")]
    public void What_helps_him_can_be_taken_away(int stage, string bitter)
    {
        var trick = Cast(stage);
        CampaignFight.Pass(3);
        // Without this check the test would also pass for a demon whose trick had given him
        // nothing.
        Assert.NotEqual(0, Help());
        Answer(trick, bitter);
        Assert.Equal(0, Help());

        float Help() => trick.Owner!.characterBuff.buffPower.value + trick.Owner.characterBuff.buffImmunity.value;
    }

    [Fact]
    public void Who_is_pushed_over_rises_once_and_the_fight_goes_on()
    {
        var boss = Cast(1014).Owner!;
        foreach (var rises in (bool[])[true, false])
        {
            CampaignFight.Pass(3); // Whoever has risen can't be hurt at first.
            // Far more than his life, so the first blow must make him rise and the second must end
            // both him and the boss fight.
            boss.characterHealth.Damage(false, 1e9f, false, CampaignFight.Mode.GetAliveHero()[0], false);
            Assert.Equal(rises, boss.characterHealth.isAlive);
            CampaignFight.Pass(1);
            Assert.Equal(rises, CampaignFight.Mode.IsFightingBoss);
        }
    }

    /// <summary>Else nobody could answer it, or would know that he has.</summary>
    [Fact]
    public void One_sees_a_demon_draw_breath_and_what_stops_it_whatever_great_skills_are_cast()
    {
        var trick = Cast(1009, skilled: true);
        QarnCamera.Instance.Cam.Active = GameUI.UI.HUD.Object.Active = true; // The player looks on.
        Perform();
        // The hero's great skill is on show at this moment, and the broken-off trick has to take
        // its place.
        Answer(trick, "skill/803602");
        Assert.Equal(BeatKind.Daze, FightShow.Ins.Now?.Kind);
        Assert.Contains(GameUI.UI.HUD.Object.GetAllBelow<HUDText>(), static text => text.txtHUD.Value == "打断！");
        CampaignFight.Pass(.5f);
        // The great skill that was pushed aside must not come back once the daze has been seen.
        Assert.NotEqual(BeatKind.GreatSkill, FightShow.Ins.Now?.Kind);

        // The show rests between great skills; without this wait the next one need not be shown.
        CampaignFight.Pass(FightShow.Ins.Present.SkillRest);
        Perform();
        Assert.Equal(BeatKind.GreatSkill, FightShow.Ins.Now?.Kind);
        trick.Owner!.UseSkill(trick.index, CampaignFight.Mode.GetAliveHero()[0].transform.Position, false, null, null);
        CampaignFight.Pass(.1f);
        // Now the other way round: a demon who begins to draw breath takes the view from a great
        // skill already running.
        Assert.Equal(trick, FightShow.Ins.Now?.Skill);
        CampaignFight.Pass(4);
        Assert.False(trick.gatherEffect!.Active); // Else it would begin anew whenever the view comes back to him.

        void Perform()
        {
            var hero = CampaignFight.Mode.GetAliveHero()[0].characterSkill;
            hero.UseSkill(hero.Greatest!.index, trick.Owner!.transform.Position, false, null, null);
            CampaignFight.Pass(.1f);
        }
    }

    /// <summary>Else he would seem to do all the same what he has just been kept from.</summary>
    [Fact]
    public void Who_is_broken_off_hurls_nobody_off_in_his_rage()
    {
        var trick = Cast(1009);
        var demon = trick.Owner!;
        Answer(trick, "skill/803602");
        // Lowers him from the half that Cast left to a quarter, which would give him cause for
        // rage.
        demon.characterHealth.HP = demon.characterHealth.HPMax / 4;
        // Looks every tenth of a second for 3 seconds, since a single look at the end could miss a
        // short beat.
        for (var i = 0; i < 30; i++)
        {
            CampaignFight.Pass(.1f);
            Assert.NotEqual(BeatKind.Rage, FightShow.Ins.Now?.Kind);
        }
    }

    [Fact]
    public void Who_strikes_in_time_sees_a_demon_dodge_even_if_he_has_just_done_so()
    {
        var demon = Cast(1009, skilled: true).Owner!;
        QarnCamera.Instance.Cam.Active = GameUI.UI.HUD.Object.Active = true; // The player looks on.
        // Any slot of his would do here, because Answer only reads its owner.
        Answer(demon.skillSlots[0], "skill/803602", hit: -1e6f); // Nobody sees this blow.
        Assert.False(HUDSpace.Says("闪避"));
        demon.characterHealth.hud!.ShowMiss();
        CampaignFight.Pass(.9f);
        Assert.False(HUDSpace.Says("闪避"));
        // The same kind of miss as before, but pressed by the player, so now the word must appear
        // despite the recent one.
        Press(CampaignFight.Mode.GetAliveHero()[0], 0, hit: -1e6f);
        CampaignFight.Pass(1.1f);
        Assert.True(HUDSpace.Says("闪避"));
    }

    /// <summary>Lets a hero cast something as the player does.</summary>
    static void Press(Hero hero, int skill, float hit = 1e4f)
    {
        hero.characterAttack.Hit = hit;
        // The empty callback sets this apart from Perform, which passes null there. Keep it,
        // because the tests rely on the cast counting as pressed by the player.
        hero.characterSkill.UseSkill(skill, CampaignFight.Mode.WaveEnemies[0].transform.Position, false, static () => { }, null);
    }

    /// <summary>Lets a hero cast his great skill by himself.</summary>
    static void Perform(Hero hero) =>
        hero.characterSkill.UseSkill(hero.characterSkill.Greatest!.index, CampaignFight.Mode.WaveEnemies[0].transform.Position, false, null, null);

    [Theory]
    [InlineData(BeatKind.Arrival)]
    [InlineData(BeatKind.Wrath)]
    [InlineData(BeatKind.GreatSkill)]
    public void One_sees_at_once_what_the_player_has_pressed_while_another_does_something_great(BeatKind great)
    {
        if (great == BeatKind.Arrival)
        {
            fight.Enter(1009, heroes: 3, level: 60, skilled: true).FightBoss(null);
            fight.Serve();
            // Cast would wait past the arrival, so this steps in tenths of a second until
            // something is presented, and gives up after 15 seconds.
            for (var end = Time.Now + 15; !FightShow.Ins.IsPresenting && Time.Now < end;)
                CampaignFight.Pass(.1f);
        }
        else
            Cast(1009, skilled: true);
        QarnCamera.Instance.Cam.Active = GameUI.UI.HUD.Object.Active = GameManager.ins.IsShow = true; // The player looks on.
        var heroes = CampaignFight.Mode.GetAliveHero();
        if (great == BeatKind.GreatSkill)
        {
            // Cast has already begun the demon's wrath, which must be over before a hero's great
            // skill can take the show.
            CampaignFight.Pass(6);
            Perform(heroes[1]);
        }
        CampaignFight.Pass(.3f);
        Press(heroes[0], 0);
        CampaignFight.Pass(.2f);
        // The great beat goes on, yet the hero who was pressed must not be hidden by it.
        Assert.Equal((great, false), (FightShow.Ins.Now?.Kind, heroes[0].characterRenderer.IsUnseen));
        CampaignFight.Pass(.6f);
        Assert.Contains(GameUI.UI.HUD.Object.GetAllBelow<HUDText>(), static text => text.Tally is { } && text.txtHUD.Value.StartsWith('-'));
    }

    /// <summary>Both would stand at the same place, and one would hide the other.</summary>
    [Fact]
    public void A_great_skill_waits_until_one_has_seen_what_the_player_has_pressed()
    {
        Cast(1009, skilled: true);
        QarnCamera.Instance.Cam.Active = GameUI.UI.HUD.Object.Active = GameManager.ins.IsShow = true; // The player looks on.
        CampaignFight.Pass(6);
        var heroes = CampaignFight.Mode.GetAliveHero();
        Press(heroes[0], 0);
        CampaignFight.Pass(.1f);
        Perform(heroes[1]);
        CampaignFight.Pass(.8f);
        // .9 seconds after the press its blow has landed and still holds the show, although the
        // great skill was cast .8 seconds ago.
        Assert.True(FightShow.Ins.Now is { IsPressed: true, HasLanded: true });
        CampaignFight.Pass(.8f);
        Assert.Equal(BeatKind.GreatSkill, FightShow.Ins.Now?.Kind);
    }

    [Fact]
    public void On_television_no_demon_hides_who_strikes_him_from_a_mark_behind_him()
    {
        App.Television = true;
        var demon = Cast(1009, skilled: true).Owner!;
        QarnCamera.Instance.Cam.Active = GameUI.UI.HUD.Object.Active = GameManager.ins.IsShow = true; // The player looks on.
        var (director, hero) = (FightShow.Ins.Director, CampaignFight.Mode.GetAliveHero()[0]);
        var depth = director.ActorOf(demon)!.Home.Z;
        // The hero must start well apart from the demon in depth, or ending at the same depth
        // would prove nothing.
        Assert.True(director.ActorOf(hero)!.Home.Z > depth + 1);
        Press(hero, 0);
        CampaignFight.Pass(.75f);
        // Measured in the stage's own space, where the demon's depth was taken; .75 seconds after
        // the press the hero should be at his blow.
        Assert.InRange(director.Stage.Place.ToLocal(hero.characterRenderer.Standing).Z, depth - .3f, depth + .3f);
    }

    [Fact]
    public void What_the_player_has_pressed_strikes_the_last_blow_itself()
    {
        var demon = Cast(1009, skilled: true).Owner!;
        var caster = CampaignFight.Mode.GetAliveHero()[0];
        CampaignFight.Pass(3.5f);
        Press(caster, 0);
        // Makes the caster's blow deadly and adds nothing to anybody else's, so only he can end
        // the fight.
        demon.characterHealth.onBeforeHurt += (_, damage, by, _, _) => by.c == caster.c ? 1e9f : 0;
        var last = new List<CharacterCom>();
        // Any other landing enters as null. A single entry with the caster's body therefore shows
        // that his blow was the last one and that none landed before it.
        FightShow.Ins.Director.Landed += beat => last.Add(beat.Kind == BeatKind.LastBlow ? beat.Striker.Body : null!);
        CampaignFight.Pass(.8f);
        Assert.Equal(caster.c, Assert.Single(last).c);
    }

    /// <summary>
    /// The first wait falls while the demon draws breath, the second after his trick has got away,
    /// and in the third row he can't be stunned. Each outcome has its own word.
    /// </summary>
    [Theory]
    [InlineData(.1f, false, "打断！")]
    [InlineData(2.5f, false, "晚了一步")]
    [InlineData(.1f, true, "免疫控制")]
    public void Whoever_wants_to_stop_a_demon_is_told_what_comes_of_it(float waits, bool isImmune, string word)
    {
        const int shield = 1;
        var demon = Cast(1009, skilled: true).Owner!;
        QarnCamera.Instance.Cam.Active = GameUI.UI.HUD.Object.Active = true; // The player looks on.
        if (isImmune)
            BuffImmunityControl.ImmunityControl(demon, 9, "", 0);
        CampaignFight.Pass(waits);
        Press(CampaignFight.Mode.GetAliveHero()[1], shield);
        CampaignFight.Pass(1.1f);
        Assert.True(HUDSpace.Says(word));
    }

    [Fact]
    public void A_demons_trick_is_named_once_and_in_the_place_of_the_one_before()
    {
        const int bridge = 902304;
        var boss = Cast(1007).Owner!;
        QarnCamera.Instance.Cam.Active = GameUI.UI.HUD.Object.Active = true; // The player looks on.
        GameManager.ins.IsBoostingGame = true; // The next trick comes before one has read the name of this one.
        // Waits just until he is free to cast again, so that the second trick follows while the
        // first name may still be up.
        while (boss.characterState.IsCurrentState(CharacterFSM.State.Skill))
            CampaignFight.Pass(.05f);
        boss.UseSkill(boss.skillSlots.FindIndex(static slot => slot.clientInfo?.Data.ID == bridge), CampaignFight.Mode.GetAliveHero()[0].transform.Position, false, null, null);
        CampaignFight.Pass(.1f);
        var name = Assert.Single(GameUI.UI.HUD.Object.GetAllBelow<GreatName>());
        // Only active signs are read, because the object can hold more signs than the name needs.
        Assert.Equal("举桥吼", string.Concat(name.Signs.Where(static sign => sign.Object.Active).Select(static sign => sign.Value)));
        Assert.DoesNotContain(GameUI.UI.HUD.Object.GetAllBelow<HUDText>(), static text => text.txtHUD.Value == "举桥吼");
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("skill/801702", false)]
    public void Who_may_not_heal_doesnt(string poison, bool heals)
    {
        var trick = Cast(1048);
        CampaignFight.Pass(1);
        if (poison != "")
            Answer(trick, poison);
        // Taken after the answer, so that what the poison itself costs him doesn't count. The row
        // without a skill shows that he does heal when left alone.
        var life = trick.Owner!.characterHealth.HP;
        CampaignFight.Pass(3);
        Assert.Equal(heals, trick.Owner.characterHealth.HP > life);
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("skill/801702", false)]
    public void Whom_blows_pump_up_goes_flat_where_he_may_not_heal(string poison, bool heals)
    {
        var trick = Cast(1032);
        CampaignFight.Pass(1.5f);
        if (poison != "")
            Answer(trick, poison);
        var health = trick.Owner!.characterHealth;
        var life = health.HP;
        health.Damage(false, 1000, false, CampaignFight.Mode.GetAliveHero()[0], false);
        // Of the 1000 dealt, he must be down by less than 500 if the blow feeds him. Losing 300
        // passes as healing; losing the full 1000 doesn't.
        Assert.Equal(heals, health.HP > life - 500);
    }

    [Fact]
    public void Rust_stays_until_it_is_washed_off()
    {
        var trick = Cast(1034);
        trick.Owner!.characterAttack.Hit = 1e4f;
        CampaignFight.Pass(15);
        // After 15 seconds each hero must still be weakened, so the effect doesn't simply run out
        // before the cure is tried.
        Assert.All(CampaignFight.Mode.GetAliveHero(), static hero => Assert.True(hero.characterBuff.buffPower.value < 0));
        Answer(trick, "skill/803303");
        CampaignFight.Pass(1.5f);
        Assert.All(CampaignFight.Mode.GetAliveHero(), static hero => Assert.Equal(0, hero.characterBuff.buffPower.value));
    }

    [Fact]
    public void Who_sleeps_can_be_woken()
    {
        var trick = Cast(1042);
        trick.Owner!.characterAttack.Hit = 1e4f;
        CampaignFight.Pass(3);
        // One sleeper is enough here, but after the cure none may be left.
        Assert.Contains(CampaignFight.Mode.GetAliveHero(), IsAsleep);
        Answer(trick, "skill/803303");
        CampaignFight.Pass(.7f);
        Assert.DoesNotContain(CampaignFight.Mode.GetAliveHero(), IsAsleep);

        static bool IsAsleep(Hero hero) => hero.characterBuff.buffFaint.isAffect;
    }

    [Fact]
    public void Who_is_taunted_turns_away_from_the_weakest()
    {
        var trick = Cast(1045);
        var heroes = CampaignFight.Mode.GetAliveHero();
        for (var i = 0; i < heroes.Count; i++)
            heroes[i].characterHealth.SetHPSafe(1e6f * (9 - i));
        trick.Owner!.characterAttack.Hit = 1e4f;
        CampaignFight.Pass(1.5f);
        Assert.Equal(heroes[^1].c, trick.Owner.characterAttack.attackTarget!.c);
        // Cast switched these off, and he must be able to choose a target again for the taunt to
        // turn him.
        trick.Owner.characterAi.Active = trick.Owner.characterAttack.Active = true;
        Answer(trick, "skill/801601");
        Assert.Equal(heroes[0].c, trick.Owner.characterAttack.attackTarget!.c);
    }
}
