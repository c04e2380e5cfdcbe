/*
 * Plays staged fights frame by frame and checks what is seen of a blow: when the struck body is
 * thrown back and how far, where the burst appears, when the damage number shows. Tests place
 * fighters with Champion, switch off their AI and attacks, let some time pass, then start a blow
 * by hand or through the attack code. Opponents and Strike hold the setup that several tests
 * share. Timings are counted from the moment of the blow in BlowWave.Flight and BlowWave.Freeze,
 * so Strike has to return exactly at that moment.
 */
using Game;

namespace Tests.Battle;

public class BlowViewTests : BattleTest
{

    /// <summary>Two who strike only when a test says so, each so far from the middle.</summary>
    static (CharacterCom Striker, CharacterCom Victim) Opponents(float far)
    {
        var view = Watch(48);
        view.Position = new(0, 12, -11);
        view.Object.Add<Crowd>();
        GameManager.ins.IsShow = true;
        CharacterCom striker = Champion(CharacterUnion.Union_2, new(0, 0, -far)), victim = Champion(CharacterUnion.Union_4, new(0, 0, far));
        // With AI and attack inactive, neither fighter starts a blow of his own, so whatever the
        // body shows later comes from the test's own calls.
        foreach (var fighter in new[] { striker, victim })
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
        return (striker, victim);
    }

    /// <summary>Lets somebody strike the blow that all look at.</summary>
    static void Strike(CharacterCom striker, CharacterCom victim)
    {
        // The same span is given to RaiseFor and then waited out, so Lead is called just when the
        // raised blow is due, and callers can count their time from there.
        const float untilBlow = .4f;
        striker.characterState.ProcessEvent(CharacterFSM.Event.Find_enemy);
        striker.characterRenderer.RaiseFor(victim.characterRenderer, striker.characterState.animator.ClipIn(CharacterState.Attacks[0])!, untilBlow);
        Seconds(untilBlow);
        striker.characterRenderer.Lead(victim.characterRenderer);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_leading_blow_throws_the_other_back_a_moment_after_it_has_met_him(bool fromAfar)
    {
        var (striker, victim) = Opponents(2);
        // Without Shift, the test itself reports the hit through HurtBlink after the flight; with
        // Shift, it makes no such call and the throw must come from the leading blow alone.
        striker.characterAttack.AttackSlots[0].Shift = !fromAfar;
        Seconds(1);
        var body = (Figure)victim.characterRenderer.MainRenderer!;
        Strike(striker, victim);
        Seconds(BlowWave.Flight);
        Assert.Equal(Vector3.Zero, body.Blow);
        if (fromAfar)
            victim.characterRenderer.HurtBlink(5, striker, false, null);
        // The body must still be unmoved at .7 of the freeze, and thrown by 1.7 of it. The two
        // looks thus enclose the end of the freeze without depending on one exact frame.
        Seconds(BlowWave.Freeze * .7f);
        Assert.Equal(Vector3.Zero, body.Blow);
        Seconds(BlowWave.Freeze);
        Assert.InRange(body.Blow.Length, .5f, 1.2f);
    }

    [Theory]
    [InlineData(.001f, .5f, .85f)]
    [InlineData(1, 1, 1.3f)]
    public void A_hard_leading_blow_throws_the_other_farther_than_a_light_one(float lifeTaken, float least, float most)
    {
        // HitScale is static, so it is reset before the hit lest blows from an earlier test
        // influence how hard this one counts.
        HitScale.Reset();
        var (striker, victim) = Opponents(2);
        striker.characterAttack.AttackSlots[0].Shift = false;
        Seconds(1);
        Strike(striker, victim);
        Seconds(BlowWave.Flight);
        // lifeTaken is a share of HPMax: 1 is the whole bar, .001 a thousandth of it. The expected
        // ranges, .5 to .85 and 1 to 1.3, do not overlap, so passing both cases proves that the
        // harder blow throws farther.
        victim.characterRenderer.HurtBlink(victim.characterHealth.HPMax * lifeTaken, striker, false, null);
        Seconds(BlowWave.Freeze + .1f);
        Assert.InRange(((Figure)victim.characterRenderer.MainRenderer!).Blow.Length, least, most);
    }

    [Fact]
    public void A_blow_bursts_on_whom_it_strikes_wherever_he_is_carried_meanwhile()
    {
        Watch(48).Position = new(0, 12, -11);
        GameManager.ins.IsShow = true;
        CharacterCom striker = Champion(CharacterUnion.Union_2, new(0, 0, -2)), victim = Champion(CharacterUnion.Union_4, new(0, 0, 2));
        foreach (var fighter in new[] { striker, victim })
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
        Seconds(.5f);
        var wave = striker.characterRenderer.MainRenderer!.Object.Get<BlowWave>()!;
        striker.characterRenderer.ShowLanding(victim.characterRenderer);
        // The victim is moved after the landing has begun, so a burst that kept its first target
        // point would stay about 4 units behind him.
        victim.characterRenderer.Aside += new Vector3(4, 0);
        Seconds(.1f);
        // The centre of the bounds is taken as the midpoint between the wave's place and the
        // burst, so doubling it and subtracting the place gives the burst. With the place at z -2
        // and the centre at x 2, z 0, the burst is at x 4, z 2.
        var burst = 2 * wave.Bounds.Center - wave.Place.Position;
        Assert.InRange(Vector3.Distance(burst with { Y = 0 }, victim.characterRenderer.Standing), 0, 1);
        Seconds(.3f);
        // A negative radius stands for empty bounds: .4 seconds after landing, nothing of the wave
        // may be left.
        Assert.True(wave.Bounds.Radius < 0);
    }

    [Fact]
    public void A_heavy_hit_of_a_skill_flies_to_its_victim_before_he_reels_and_a_number_tells_of_it()
    {
        var view = Watch(48);
        view.Position = new(0, 12, -11);
        view.Object.Add<Crowd>();
        GameManager.ins.IsShow = GameUI.UI.HUD.Object.Active = true;
        HitScale.Reset();
        CharacterCom caster = Champion(CharacterUnion.Union_2, new(0, 0, -2)), victim = Champion(CharacterUnion.Union_4, new(0, 0, 2));
        foreach (var fighter in new[] { caster, victim })
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
        Seconds(1);
        // A hit of only 1 is noted for the caster first, so that half the victim's life is far
        // above it.
        HitScale.Note(caster, 1);
        // Slot 0 is filled by hand before HandleServerSkillEvent is called with index 0.
        var slot = caster.characterSkill.skillSlots[0];
        (slot.skillObject, slot.clientInfo, slot.Owner) = (SceneObject.NewTemplate("bolt", false).Add<SkillBase>(), Battle.Heroes.Skill(), caster.characterSkill);
        caster.characterState.HandleServerSkillEvent(0, victim.transform.Position, false);
        var (body, health) = ((Figure)victim.characterRenderer.MainRenderer!, victim.characterHealth);
        health.Damage(false, health.HP / 2, false, caster, true);
        Seconds(BlowWave.Flight);
        // Damage alone must have made this the leading blow, since the test never calls Lead.
        // After one flight, neither the throw nor the number may have appeared.
        Assert.Equal((true, Vector3.Zero), (LeadingBlow.IsStruckBy(caster.characterRenderer), body.Blow));
        Assert.Null(GameUI.UI.HUD.Object.GetBelow<HUDText>());
        Seconds(BlowWave.Flight + BlowWave.Freeze * 2);
        Assert.InRange(body.Blow.Length, .5f, 1.2f);
        Assert.NotNull(GameUI.UI.HUD.Object.GetBelow<HUDText>());
        Seconds(2);
        // This hit again takes half of the life left, but is marked as lingering, so it must
        // neither lead nor throw. The two seconds before it let the first blow die away.
        health.Damage(false, health.HP / 2, false, caster, true, HitMarks.ForLingering);
        Seconds(.1f);
        Assert.Equal((false, Vector3.Zero), (LeadingBlow.IsSeen, body.Blow));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Everybody_lunges_when_he_strikes_but_only_the_leading_blow_throws_another_back(bool leads)
    {
        const float step = .3f, staggers = .55f; // So far his head comes at least, and so hard a lesser blow bends the other.
        Watch(34).Object.Add<Crowd>();
        GameManager.ins.IsShow = true;
        // Builds two pairs, 1.5 apart within a pair and 3 between them: fighters 0 and 1 at z 0, 2
        // and 3 at z 3. Even ones are Union_2, odd ones Union_4, and 1.5 lies within the
        // AttackRange of 2 set by Champion.
        var all = Enumerable.Range(0, 4).Select(static i => Champion(i % 2 == 0 ? CharacterUnion.Union_2 : CharacterUnion.Union_4, new(i % 2 * 1.5f, 0, i / 2 * 3), i / 2)).ToList();
        foreach (var fighter in all)
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
        Seconds(2);
        // The other pair takes the lead first, which leaves the blow under test a lesser one.
        if (!leads)
            all[2].characterRenderer.Lead(all[3].characterRenderer);
        var (striker, struck) = (all[0], all[1]);
        var head = striker.characterSkill.mountPointsDic[MountPointType.Head];
        var (stood, farthest, thrown) = (head.Position, 0f, 0f);
        striker.characterAttack.Active = true;
        striker.characterAttack.AttackTarget(struck);
        striker.characterState.ProcessEvent(CharacterFSM.Event.Find_enemy);
        for (var i = 0; i < (leads ? 100 : 36); i++)
        {
            Frames();
            // Lunge and throw both pass, so the greatest values are kept; a single look at the end
            // could miss them.
            farthest = MathF.Max(farthest, Vector3.Distance(head.Position, stood));
            thrown = MathF.Max(thrown, ((Figure)struck.characterRenderer.MainRenderer!).Blow.Length);
        }
        // The comparison binds tighter than the equality: a leading blow must throw beyond .55,
        // any other must not.
        Assert.True(farthest > step && leads == thrown > staggers, $"{farthest} {thrown}");
    }

    [Fact]
    public void Who_strikes_a_great_demon_with_the_leading_blow_hangs_in_the_air_beside_his_head_and_then_lands_at_his_place()
    {
        var view = Watch(48);
        view.Position = new(0, 12, -11);
        view.Object.Add<Crowd>();
        GameManager.ins.IsShow = true;
        CharacterHealth striker = Champion(CharacterUnion.Union_2, new(0, 0, -3)), boss = Champion(CharacterUnion.Union_4, new(0, 0, 2));
        foreach (var fighter in new[] { striker, boss })
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
        boss.Object.Add<Boss>();
        boss.characterRenderer.BodyScale!.LocalScale = Vector3.One * 1.9f;
        Seconds(1);
        // The head is measured after the enlarged body has had a second to settle, and before the
        // strike moves anyone.
        var (body, head) = (striker.characterRenderer, ((Figure)boss.characterRenderer.MainRenderer!).UnderHead);
        Strike(striker, boss);
        Seconds(Exchange.Hangs / 2);
        Assert.InRange(body.Dashed.Y, .3f, 2.5f);
        // Both fighters were placed at x 0, so the sideways distance from the head must come from
        // the dash.
        Assert.True(MathF.Abs(body.Shown!.Position.X - head.X) > .8f, $"{body.Shown.Position} {head}");
        Seconds(Exchange.AtGiant * 2);
        Assert.Equal(default, body.Dashed);
    }

    [Fact]
    public void The_number_of_the_leading_blow_at_a_great_demon_tells_also_what_unseen_ones_have_taken_from_him()
    {
        Watch(34);
        GameUI.UI.HUD.Object.Active = true;
        HitScale.Reset();
        CharacterHealth demon = Champion(CharacterUnion.Union_4, default);
        CharacterHealth[] heroes = [Champion(CharacterUnion.Union_2, new(-2, 0), 1), Champion(CharacterUnion.Union_2, new(2, 0), 2)];
        demon.Object.Add<BossGestures>();
        foreach (var fighter in heroes.Append(demon))
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
        Seconds(.5f);
        // Both heroes strike twice in turn for 10 each, and none of these four blows may show a
        // number.
        for (var blow = 0; blow < 4; blow++)
            demon.Damage(false, 10, false, heroes[blow % 2], true);
        Assert.Null(GameUI.UI.HUD.Object.GetBelow<HUDText>());
        Strike(heroes[0], demon);
        // Damage follows Strike so that this blow already leads when it is counted. Its own 10 and
        // the 40 held back, the other hero's 20 among them, make the expected -50.
        demon.Damage(false, 10, false, heroes[0], true);
        Seconds(BlowWave.Flight * 1.5f);
        Assert.Equal("-50", GameUI.UI.HUD.Object.GetBelow<HUDText>()!.txtHUD.Value);
    }
}
