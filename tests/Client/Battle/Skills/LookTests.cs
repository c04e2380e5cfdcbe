/*
 * Tests what a skill shows and how long it lasts: fading, hiding, icons, camera, weapon materials,
 * animations and ice. Most tests bracket a moment, looking shortly before and shortly after it is
 * due, because time moves in frames. Several cast one template repeatedly, since a timer or a
 * switched-off collider left over from one use would spoil the next. Effects that need a renderer,
 * clips or a curve get them by hand before they are switched on.
 */
using Game;

namespace Tests.Battle;

public class LookTests : SkillTest
{
    /// <summary>How long a skill lasts, in each of three uses of one copy.</summary>
    [Theory]
    [InlineData("<SkillAutoDespawn/>", 1)]
    [InlineData("<SkillAutoDespawn time='0'/>", 0)]
    [InlineData("<SkillAffectTargetDelay delayTime='.3'/><SkillAutoDespawnAfterAffect time='.5'/>", .8f)]
    [InlineData("<SkillAutoDespawnBySkillArgsTime time='arg 0'/>", .7f)]
    [InlineData("<SkillAutoDespawn time='.5'/><SkillFadeOut field='skillFadeOut' despawnAfterFade='true' despawnDelay='.5'/>", 1)]
    public void Skills_end_in_time(string parts, float expected)
    {
        var template = Skill(parts);
        // A timer that ran on from the use before would end the next one early.
        for (var use = 0; use < 3; use++)
        {
            // The .7 is the skill's argument 0, read by the row with 'arg 0'. The delays of other
            // rows add up: .3 + .5 = .8 for the end after the hit, .5 + .5 = 1 for the fade after
            // the despawn.
            var skill = Cast(template, null, null, .7f);
            var begin = Time.Now;
            while (skill.Object.Active)
                Frames();
            Assert.Equal(expected, Time.Now - begin, .05f);
        }
    }

    [Fact]
    public void What_fades_stops_at_once_and_is_back_in_the_next_use()
    {
        var template = Skill("<SphereCollider isTrigger='true'/><SkillFadeOut field='skillFadeOut' despawnAfterFade='true' despawnDelay='2'/>");
        var skill = Cast(template);
        var (fade, collider) = (skill.Object.Get<SkillFadeOut>()!, skill.Object.Get<SphereCollider>()!);
        // Set on the copy and not on the template, which is enough because the last Cast gets the
        // same copy.
        fade.colliderToDisable = [collider];
        // Starts the fade and doesn't end the skill: the object stays active for the two seconds
        // of despawnDelay, while the collider is off from the start.
        skill.Despawn();
        Seconds(1.9f);
        Assert.Equal((true, false), (skill.Object.Active, collider.Active));
        Seconds(.2f);
        Assert.False(skill.Object.Active);
        // The tuple is evaluated from left to right, so the collider is read after the copy has
        // been cast again.
        Assert.Equal((skill, true), (Cast(template), collider.Active));
    }

    [Fact]
    public void Who_is_hidden_goes_after_the_delay_of_each_use()
    {
        var template = Skill("<SkillAffectTargetAtSpawn/><SkillHideCharacterDelay delayTime='.5'/>");
        for (var use = 0; use < 2; use++)
        {
            var skill = Cast(template);
            Seconds(.4f);
            Assert.True(enemy.Object.Active);
            Seconds(.2f);
            Assert.False(enemy.Object.Active);
            // The skill leaves the enemy hidden, so he is brought back by hand for the second use.
            enemy.Object.Active = true;
            skill.Despawn();
        }
    }

    [Fact]
    public void Of_many_blows_at_once_one_bursts()
    {
        hero.characterAttack.Power = 20; // Trifles never burst.
        var blow = Resources.Load<SceneObject>("skill/hit")!.Get<SkillBase>()!;
        // Counts the bursts that follow the enemy, in all scenes, whichever blow they came from.
        int Bursts() => Scenes.FindAll<SkillFollowTargetMountPointPos>().Count(burst => burst.Target == enemy);
        // No frame passes between the three blows, so they count as simultaneous.
        for (var striker = 0; striker < 3; striker++)
            SkillBase.SpawnSkill(blow, new([], default) { user = hero, target = enemy, attackEarning = 1 }, true);
        Assert.Equal(1, Bursts());
        Seconds(.5f);
        Assert.Equal(0, Bursts());
    }

    [Fact]
    public void Icons_are_told_to_whoever_shows_them()
    {
        Cast(Skill("<SkillAffectTargetAtSpawn/><SkillChangeIcon IconId='7' Time='3'/><SkillAddIcon IconId='8'/>"));
        // The first cast has run for three frames before anybody listens. Its added icon 8 still
        // has to reach the listeners who come later.
        Frames(3);
        var told = new List<(int, float)>();
        // Additions carry no time and are noted with 0, which keeps them apart from changes.
        enemy.characterSkill.OnSkillIconAdd += (_, icon) => told.Add((icon, 0));
        enemy.characterSkill.OnSkillIconChanged += (_, icon, time) => told.Add((icon, time));
        Frames();
        Cast(Skill("<SkillAffectTargetAtSpawn/><SkillChangeIcon IconId='7' Time='3'/><SkillChangeIcon IconId='0'/>"));
        // Icon 8 stems from the first cast. Icon 7 is told once although both casts ask for it,
        // and the change to icon 0 isn't told.
        Assert.Equal([(8, 0), (7, 3)], told);
    }

    [Fact]
    public void The_camera_shakes_once_and_comes_to_rest()
    {
        var shake = new SceneObject("camera").Add<Camera>().Object.Add<CameraShake>();
        Cast(Skill("<SkillCameraShake delay='true' delayTime='.5'/>"));
        // The shake is due at .5, so the looks at .4 and .6 enclose its start, and the one at 1.6
        // comes after its end.
        Seconds(.4f);
        Assert.False(shake.Shaking);
        Seconds(.2f);
        Assert.True(shake.Shaking);
        Seconds(1);
        Assert.False(shake.Shaking);
    }

    /// <summary>Whether the user's weapon still shines after one second, and after the skill.</summary>
    [Theory]
    [InlineData("SkillChangeWeaponMaterial Time='.5'", false, false)]
    [InlineData("SkillChangeWeaponMaterial Time='2'", true, true)]
    [InlineData("SkillChangeWeaponMaterial Passive='true'", true, false)]
    [InlineData("SkillChangeWeaponMaterialWithMaterial WeaponMaterial='UI/Default-Grey' Passive='true'", true, false)]
    public void Weapons_shine_for_a_time_or_with_the_skill(string part, bool during, bool after)
    {
        Frames();
        var looks = hero.characterRenderer;
        // Compares the material now on the weapon with the one the renderer keeps as the weapon's
        // own.
        bool Shines() => looks.WeaponRenderer!.SharedMaterials[0] != looks._weaponMaterials[0];
        var skill = Cast(Skill($"<SkillAffectTargetAtSpawn/><{part}/>"));
        Assert.True(Shines());
        Seconds(1);
        Assert.Equal(during, Shines());
        skill.Despawn();
        // Read without a frame in between. A passive shine ends with the despawn itself, while one
        // with a time of 2 outlives the skill.
        Assert.Equal(after, Shines());
    }

    /// <summary>When the effect of a buff of two seconds begins its closing animation, which takes half a second.</summary>
    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 1.5f)]
    public void A_buffs_effect_closes_with_the_buff(bool inAdvance, float begin)
    {
        // Inactive while it is put together, as its parts must not start before clips, names and
        // time are set.
        var effect = new SceneObject("effect") { Active = false };
        var animator = effect.Add<Animator>();
        // The two states have no transitions, so the animator can't reach "close" unless the part
        // sends it there.
        animator.Machine = StateMachine.Parse("state open\nstate close", "effect.states");
        foreach (var name in (string[])["open", "close"])
            animator.Replace(name, new() { Name = name, Length = .5f });
        var closing = effect.Add<PlayAnimWhenSkillTimesUp>();
        (closing.Animator, closing.NextAnimName, closing.PlayInAdvance) = (animator, "close", inAdvance);
        // Argument 0 is the buff's two seconds, which SetFadeTime hands to the effect. In advance,
        // the closing has to begin at 2 - .5 = 1.5, so that it ends with the buff.
        Cast(Skill("<SkillBuffFadeOut Time='arg 0'/>"), null, null, 2).Object.Get<SkillBuffFadeOut>()!.SetFadeTime(effect);
        effect.Active = true;
        Seconds(begin - .1f);
        Assert.Equal("open", animator.CurrentClip!.Name);
        Seconds(.2f);
        Assert.Equal("close", animator.CurrentClip!.Name);
    }

    [Fact]
    public void Ice_grows_on_the_body_as_long_as_the_skill_says()
    {
        Frames();
        var body = hero.Object.GetBelow<Renderer>()!;
        // The value the curve scales. Halfway through the two seconds the line from 0 to 1 gives
        // .5, and at the end the full 1 is back.
        body.Material.Set("_FreezePower", 1f);
        // The curve part stays inactive in the template because its renderer and curve are still
        // missing. It is switched on once the copy has both.
        var skill = Skill("<SkillAffectTargetAtSpawn/><SkillBishuiJinJingShou02 Time='2'/><MatFloatScaleByCurve field='Curve' PropertyName='_FreezePower' active='false'/>");
        var ice = Cast(skill).Object.Get<MatFloatScaleByCurve>()!;
        (ice.Rend, ice.Curve) = (body, Curve.Linear(0, 0, 1, 1));
        ice.Active = true;
        Seconds(1);
        Assert.Equal(.5f, body.Material.GetFloat("_FreezePower"), .05f);
        Seconds(1.5f);
        Assert.Equal(1, body.Material.GetFloat("_FreezePower"));
    }
}
