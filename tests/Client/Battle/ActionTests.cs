/*
 * Tests how fighters act on their own: casting, being stunned, walking back to a post, running
 * round what blocks them and stepping out of a skill's way. The constructor places two opponents
 * 12 apart with their automatic behaviour switched off, so that only what a test orders or
 * switches on takes place. Learn gives the hero a simple skill, and Frames or Seconds lets the
 * battle run until the result can be read.
 */
using Game;
using State = Game.CharacterFSM.State;

namespace Tests.Battle;

public class ActionTests : BattleTest
{
    sealed class Duel : GameModeBase
    {
        public override void GameWin(CharacterCom? c) => TellEnd(isWon: true);
    }

    readonly CharacterHealth hero, enemy;

    public ActionTests()
    {
        (hero, enemy) = (Champion(CharacterUnion.Union_2, Vector3.Zero), Champion(CharacterUnion.Union_4, new(12, 0)));
        GameManager.ins.NotInBattle = false;
        // Without this they would find each other and fight before the test has given its order.
        hero.characterAttack.AutoFindTarget = enemy.characterAttack.AutoFindTarget = enemy.characterAi.AutoFindPath = false;
        Frames();
    }

    /// <summary>
    /// Makes a skill that is cast from 5 away, with a rune of radius 6 and a cooldown of 10, and
    /// puts it into a slot of the hero. The distance of 5 is less than the 12 between the two, so a
    /// cast has to begin with a run.
    /// </summary>
    CharacterSkillSlot Learn(int index, SkillRuneType rune = SkillRuneType.None)
    {
        var skill = SceneObject.NewTemplate("bolt", false).Add<SkillBase>();
        (skill.useDistance, skill.affectUnionType, skill.runeInfo) = (5, AffectUnionType.Enemy, new() { runeType = rune, reachRadius = 6 });
        var slot = hero.characterSkill.skillSlots[index];
        (slot.skillObject, slot.clientInfo, slot.Owner, slot.unlocked, slot.CD) = (skill, Battle.Heroes.Skill(), hero.characterSkill, true, 10);
        return slot;
    }

    [Fact]
    public void A_cast_runs_up_gathers_strikes_and_ends()
    {
        var slot = Learn(0);
        var told = "";
        var skills = hero.characterSkill;
        skills.OnSkillPrepare += (_, _) => told += $"prepared at {enemy.transform.Position.X - hero.transform.Position.X:f0}, ";
        skills.OnSkillSpawned += skill => told += $"spawned by {(skill.skillInfo.user == skills ? "him" : "")} at {(skill.skillInfo.target == enemy.characterState ? "her" : "")}, ";
        // The first callback comes last in each case, after a finished cast as after a broken one;
        // the second comes only when the cast is completed, as the stun test shows.
        Assert.True(skills.UseSkill(0, enemy.transform.Position, true, () => told += "done", () => told += "over, "));
        Assert.True(hero.characterState.IsCurrentState(State.Run));
        Seconds(4);
        Assert.Equal("prepared at 5, spawned by him at her, over, done", told);
        Assert.True(hero.characterState.IsCurrentState(State.Idle));
        // Of the cooldown of 10 at most the 4 seconds have passed. A value below 9 shows that it
        // began during the cast and not at its end.
        Assert.InRange(slot.currentCD, 6, 9);
    }

    [Fact]
    public void A_stun_ends_a_cast_and_what_it_has_made()
    {
        Learn(0);
        var told = "";
        var skills = hero.characterSkill;
        skills.UseSkill(0, enemy.transform.Position, false, () => told += "cancelled", () => told += "over");
        // By now the skill has made its bolt but is not over, so the stun has something to clear
        // away.
        Seconds(.9f);
        var bolt = Assert.Single(skills.currentSkills);
        hero.characterState.ProcessEvent(CharacterFSM.Event.Stun);
        Assert.Empty(skills.currentSkills);
        Assert.False(bolt.effective);
        Assert.Equal("cancelled", told);
    }

    [Fact]
    public void He_gets_back_to_his_post_between_comrades_who_close_the_way()
    {
        // The bridge is 2.4 wide, and the two comrades at .6 to each side of its middle leave no
        // ordinary gap between them.
        new SceneObject("bridge").Add<WalkArea>().Points = [new(-5, -1.2f), new(5, -1.2f), new(5, 1.2f), new(-5, 1.2f)];
        foreach (var side in (float[])[-.6f, .6f])
            Champion(CharacterUnion.Union_2, new(-1.5f, 0, side), 1).characterAi.Active = false;
        hero.characterAi.AI!.Post = new(-3, 0);
        Seconds(1.5f);
        Assert.InRange(hero.transform.Position.X, -3.5f, -2.3f);
        // However he got through, his agent must have the width of his body again.
        Assert.Equal(hero.characterControl.BodyRadius, hero.characterControl.agent.Radius);
    }

    [Fact]
    public void A_wall_keeps_him_running()
    {
        // The wall stands halfway to an enemy who is only 2 away. He must go on running although
        // she is near, and stop as soon as the wall is gone.
        var wall = new SceneObject("wall") { Layer = Layers.Number("wall") }.Add<BoxCollider>();
        (wall.Place.Position, wall.Size) = (new(1, 0), new(.2f, 5, 5));
        enemy.transform.Position = new(2, 0);
        Frames();
        hero.characterAttack.AttackTarget(enemy);
        hero.characterState.ProcessEvent(CharacterFSM.Event.Run_to_position, enemy.transform.Position);
        Frames(5);
        Assert.True(hero.characterState.IsCurrentState(State.Run));
        wall.Object.Destroy();
        Frames(2);
        Assert.False(hero.characterState.IsCurrentState(State.Run));
    }

    /// <summary>
    /// The offsets are counted from the aimed point at 12, and the line runs from the hero along x,
    /// so z is the distance from it. The second row puts the enemy right in the centre, where no
    /// direction leads away by itself. Whoever stands far enough outside, or faces a skill without
    /// a rune, must not move at all.
    /// </summary>
    [Theory]
    [InlineData(SkillRuneType.Circle, 1, 0, true)]
    [InlineData(SkillRuneType.Circle, 0, 0, true)]
    [InlineData(SkillRuneType.Circle, 3.5f, 0, false)]
    [InlineData(SkillRuneType.Line, 0, 1, true)]
    [InlineData(SkillRuneType.Line, 0, 3, false)]
    [InlineData(SkillRuneType.None, 0, 0, false)]
    public void Steps_out_of_a_skills_way(SkillRuneType rune, float x, float z, bool steps)
    {
        var slot = Learn(0, rune);
        var start = new Vector3(12 + x, 0, z);
        enemy.transform.Position = start;
        enemy.characterAi.AutoAvoidSkill = true;
        // Only the announcement of the skill is raised. No cast follows, so nothing but the
        // warning can move the enemy.
        GameEvent.Ins.OnSkillPrepare(hero, new() { skillPosition = new(12, 0) }, slot);
        Seconds(2);
        var end = enemy.transform.Position;
        Assert.Equal(steps, end != start);
        if (steps)
            Assert.True(rune == SkillRuneType.Line ? end.Z > 3 : Vector3.Distance(end, new(12, 0)) >= 2.6f);
    }

    [Fact]
    public void A_running_fight_leaves_no_garbage()
    {
        hero.characterAi.AutoFindPath = enemy.characterAi.AutoFindPath = hero.isNeverHurt = true;
        // With so much life the enemy outlasts all rounds, as a death would change what is
        // measured.
        enemy.SetHPSafe(enemy.HPMax = 1e6f);
        // The first run fills what is created only once; just the second is measured.
        Fight();
        Assert.Equal(0, Allocations.Of(Fight));
        // Proves that blows were struck, since a fight that stood still would leave no garbage
        // either.
        Assert.True(enemy.HP < enemy.HPMax - 100);

        void Fight()
        {
            for (var i = 0; i < 4; i++)
            {
                enemy.transform.Position += new Vector3(6, 0); // Moving the enemy makes them chase each other again.
                Seconds(5);
            }
        }
    }
}
