/*
 * Taps on the screen are turned into orders for the controlled hero, in a small scene built by
 * hand. The constructor lays out road, ground, camera, hero and enemy, and Tap then goes the whole
 * way from a place in the world through the screen to the controller.
 */
using Game;
using State = Game.CharacterFSM.State;

namespace Tests.Battle;

public class PlayerControlTests : BattleTest
{
    readonly Hero hero;
    readonly CharacterHealth enemy;
    readonly PlayerController controller = new SceneObject("controller").Add<PlayerController>();

    public PlayerControlTests()
    {
        new SceneObject("road").Add<WalkArea>().Points = [new(-20, -20), new(20, -20), new(20, 20), new(-20, 20)];
        // The box is 2 high around a centre at -1, so its top lies at height 0, where the fighters
        // stand.
        var ground = new SceneObject("ground") { Layer = LayerManager.GetLayerIndex(LayerManager.ins.t4m) }.Add<BoxCollider>();
        (ground.Center, ground.Size) = (new(0, -1), new(40, 2, 40));
        var eye = new SceneObject("eye") { Tag = "MainCamera" }.Add<Camera>();
        eye.Place.Position = new(0, 10);
        eye.Place.Rotation = Quaternion.FromAngles(90, 0, 0);
        hero = Champion(CharacterUnion.Union_2, Vector3.Zero).Object.Get<Hero>()!;
        Hero.HeroList[0] = hero;
        hero.SetControled();
        // Otherwise he would look for the enemy on his own and the taps would prove nothing.
        hero.characterAttack.AutoFindTarget = hero.characterAi.AutoFindPath = false;
        enemy = Champion(CharacterUnion.Union_4, new(3, 0));
        Frames(2);
    }

    void Tap(Vector3 at)
    {
        var point = Camera.Main!.WorldToScreen(at);
        Input.Feed(new Vector2(point.X, point.Y), false);
        Frames();
        controller.MoveToMousePointWithAttack();
    }

    [Fact]
    public void Heroes_go_for_the_enemy_that_was_tapped_and_else_to_the_ground()
    {
        // Only .2 from where he stands, which is too near to set off.
        Tap(new(0, 0, .2f));
        Assert.True(hero.characterState.IsCurrentState(State.Idle));
        Tap(new(-3, 0, 2));
        Assert.True(hero.characterState.IsCurrentState(State.Run));
        Assert.True(Vector3.Distance(new(-3, 0, 2), hero.characterControl.agent.Destination) < .1f);
        // Aims .8 above the enemy's feet, so that the tap meets his body rather than the ground.
        Tap(enemy.transform.Position + new Vector3(0, .8f));
        Assert.Same(enemy, hero.characterAttack.ForceAttackTarget);
        Assert.Same(enemy, hero.characterAttack.attackTarget!.characterHealth);
    }
}
