using Game;

namespace Tests.Battle;

public class FramingTests : BattleTest
{
    [Fact]
    public void The_camera_stays_where_it_is_seen_until_it_follows_on()
    {
        var view = new SceneObject("camera") { Tag = "MainCamera", Active = false };
        view.Add<Camera>();
        view.Add<FollowedPose>();
        var follower = view.Add<QarnCamera>();
        follower.RotOffset = new(35, 0);
        view.Add<FightFraming>().Pitch = 45;
        view.Active = true;
        follower.SetTarget(Champion(CharacterUnion.Union_2, new(1, 0, 2)).characterState, false);
        Seconds(2);

        var inFrame = (Vector3.Zero, Vector3.Zero);
        GameManager.ins.update += () => inFrame = (view.Place.Position, view.Place.Angles);
        var shown = (view.Place.Position, view.Place.Angles);
        Frames();
        Assert.Equal(45, shown.Angles.X, .1f);
        Assert.Equal(shown, inFrame);
    }

    [Theory]
    [InlineData(2, 9, true)]
    [InlineData(9, 2, false)]
    [InlineData(9, 8, null)]
    public void The_fallen_is_shown_with_his_slayer_or_another_victor(float slayerAt, float otherAt, bool? isSlayer)
    {
        CharacterHealth fallen = Champion(CharacterUnion.Union_4, default),
            slayer = Champion(CharacterUnion.Union_2, new(slayerAt, 0)), other = Champion(CharacterUnion.Union_2, new(otherAt, 0), 1);
        Frames();
        fallen.CauseDamage(1000, false, slayer, true, null, true);
        Assert.Equal(isSlayer switch { true => slayer.c, false => other.c, _ => null }, CharacterManager.Ins.Victor is var victor && victor ? victor.c : null);
    }
}
