/*
 * Tests how skills move fighters, objects and themselves, by letting time pass and reading
 * positions. The hero starts at 0 and the enemy at 10, with a reach of 2 for the hero, so most
 * expected places follow from these numbers. Movements that let a fighter pass through others set
 * his agent's radius to 0, and several tests check that the radius found before comes back, even
 * if movements overlap, repeat or are cut short.
 */
using Game;

namespace Tests.Battle;

public class MotionTests : SkillTest
{
    public MotionTests()
    {
        enemy.transform.Position = new(10, 0);
        hero.characterAttack.attackRadius = 2;
    }

    /// <summary>Checks the hero's position after half a second. The enemy stands at 10 and the hero's reach is 2.</summary>
    [Theory]
    [InlineData("SkillSprintToTarget MoveTime='.2' Front='true'", 8)]
    [InlineData("SkillSprintToTarget MoveTime='.2' Front='true' Behind='true'", 8)]
    [InlineData("SkillSprintToTarget MoveTime='.2' Behind='true'", 12)]
    [InlineData("SkillSprintToTarget MoveTime='.2' AffectIndex='AffectIndex_2'", 0)]
    [InlineData("SkillTeleportToTarget Front='true' DistanceScale='1.5'", 7)]
    [InlineData("SkillTeleportToTarget Behind='true' DistanceScale='0'", 10)]
    [InlineData("SkillTeleportToTarget", 10)]
    [InlineData("MoveUserSlerpTarget MountPoint='Foot' Time='.3'", 10)]
    public void Users_come_to_their_targets(string part, float expected)
    {
        // In the rows, front means 10 - 2 = 8 and behind 10 + 2 = 12, and front wins if both are
        // set. DistanceScale multiplies the reach: 10 - 1.5 * 2 = 7. The row with AffectIndex_2
        // stays at 0, as the hit at spawn uses another index.
        var agent = hero.characterControl.agent;
        var room = agent.Radius;
        enemy.characterRenderer.Aside = new(0, 0, 3); // Where one sees him changes nothing.
        Cast(Skill($"<SkillAffectTargetAtSpawn/><{part}/>"));
        Seconds(.5f);
        Assert.Equal(expected, hero.transform.Position.X, .3f);
        Assert.Equal(0, hero.transform.Position.Z, .3f);
        Assert.Equal(room, agent.Radius);
    }

    [Theory]
    [InlineData("SkillSprintToTarget MoveTime='.2' Behind='true'")]
    [InlineData("SkillTeleportToTarget Behind='true'")]
    public void Nobody_leaps_off_the_court(string part)
    {
        // The court ends half a unit behind the enemy, so the place behind him at 12 is out of
        // reach and the hero has to stop at the edge.
        new SceneObject("court").Add<WalkArea>().Points = [new(-10.5f, -5), new(10.5f, -5), new(10.5f, 5), new(-10.5f, 5)];
        Cast(Skill($"<SkillAffectTargetAtSpawn/><{part}/>"));
        Seconds(.5f);
        Assert.Equal(10.5f, hero.transform.Position.X, .1f);
    }

    [Fact]
    public void A_dash_passes_through_others_and_gives_the_room_back_when_it_is_cut_short()
    {
        var agent = hero.characterControl.agent;
        var room = agent.Radius;
        // The hits go on during the dash, so it is triggered again while the radius is already 0.
        // Remembering that 0 as the hero's room would lose the real value.
        var skill = Cast(Skill("<SkillAffectTargetInterval interval='.01' during='1'/><SkillSprintToTarget MoveTime='1'/>"));
        // Ten frames are about a sixth of a second, well inside the dash of one second.
        Frames(10);
        Assert.Equal(0, agent.Radius);
        skill.Despawn();
        Assert.Equal(room, agent.Radius);
    }

    [Fact]
    public void Who_is_lifted_while_he_dashes_gets_his_room_back()
    {
        var room = hero.characterControl.agent.Radius;
        FreePassage dash = default, lift = default;
        dash.Open(hero);
        lift.Open(hero);
        // Closed in the order of opening, not nested. The lift found a radius of 0 when it opened,
        // so giving back what it found would leave the hero without room.
        dash.Close();
        lift.Close();
        Assert.Equal(room, hero.characterControl.agent.Radius);
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 10)]
    public void Only_who_can_be_controlled_is_pulled(bool immune, float expected)
    {
        if (immune)
            BuffImmunityControl.ImmunityControl(enemy, 9, "", 0);
        // The pull ends at the hero's reach, 2 units from him. An enemy immune to control stays at
        // 10.
        Cast(Skill("<SkillAffectTargetAtSpawn/><SkillPullTarget Time='.2'/>"));
        Seconds(.3f);
        Assert.Equal(expected, enemy.transform.Position.X, .3f);
    }

    [Fact]
    public void A_flight_follows_its_target_and_goes_straight_on_without_it()
    {
        var skill = Cast(Skill("<MoveSlerpTarget MountPoint='Foot' time='1'/>", "skillSpawnInfo='BuildIn LookAtTarget'"));
        Seconds(.5f);
        // Moved halfway through the flight of one second, so the skill has to aim at the new place
        // to arrive at 20.
        enemy.transform.Position = new(20, 0);
        Seconds(.6f);
        Assert.Equal(20, skill.Place.Position.X, .1f);
        enemy.Object.DestroyNow();
        Seconds(1);
        // Without a target it covers 10 units in the next second, which is the first distance over
        // the flight time. The distance is measured, not the direction.
        Assert.Equal(10, (skill.Place.Position - new Vector3(20, 0)).Length, .3f);
    }

    [Fact]
    public void Curves_move_from_where_they_were_switched_on()
    {
        var mover = new SceneObject("mover").Add<MoveByCurve>();
        (mover.offsetX, mover.scaleX, mover.time) = (Curve.Linear(0, 0, 1, 1), 4, 2);
        // Switching on fixes the starting point, so the mover has to be off while its position is
        // set.
        mover.Active = false;
        mover.Place.LocalPosition = new(1, 5);
        mover.Active = true;
        // Sixty frames make one second, half of the curve's time: 1 + 4 * .5 = 3. Switching off
        // afterwards puts the mover back at its start.
        Frames(60);
        Assert.True(mover.Place.Position == new Vector3(3, 5));
        mover.Active = false;
        Assert.Equal(new Vector3(1, 5), mover.Place.Position);
    }

    [Fact]
    public void A_character_moves_along_his_own_curve_once()
    {
        var curve = enemy.Object.Get<MoveByCurve>()!;
        (curve.offsetY, curve.time) = (Curve.Linear(0, 3, 1, 3), .3f);
        var room = enemy.characterControl.agent.Radius;
        // The skill hits repeatedly within .12 seconds. The curve must still come to an end, and
        // the radius must not be remembered as 0 by a later hit.
        Cast(Skill("<SkillAffectTargetInterval interval='.05' during='.12'/><SkillMoveControl/>"));
        Seconds(.2f);
        Assert.Equal((true, 0f), (curve.Active, enemy.characterControl.agent.Radius));
        Seconds(.4f);
        Assert.Equal((false, room), (curve.Active, enemy.characterControl.agent.Radius));
    }

    [Fact]
    public void A_death_leaves_one_skill_behind_however_often_it_was_prepared()
    {
        var template = Skill("<SkillBlew subSkill='skill/hit'/>");
        // Each round prepares the death anew and despawns the skill. If the preparations piled up,
        // the death would leave three.
        for (var i = 0; i < 3; i++)
            Cast(template).Despawn();
        hero.Suicide();
        Assert.Single(Scenes.FindAll<SkillBase>(), skill => skill.Object.Name == "hit");
    }

    [Fact]
    public void A_shot_flies_past_others_and_hits_its_target()
    {
        // Stands halfway on the line of flight, so a shot that struck the first one in its way
        // would hit him.
        var other = Named("other", Fighter(Enemies, new(5, 0)));
        hero.characterAttack.Power = 100;
        var shot = Resources.Load<SceneObject>("skill/shot")!.Get<SkillBase>()!;
        var use = new Game.SkillInfo([0], default)
        {
            user = hero, target = enemy, attackEarning = 1, skillMountPoint = hero.characterSkill.mountPointsDic[MountPointType.RightWeapon],
        };
        SkillBase.SpawnSkill(shot, use, true);
        Seconds(.5f);
        Assert.Equal((true, 100), (enemy.HP < 1000, other.HP));
    }
}
