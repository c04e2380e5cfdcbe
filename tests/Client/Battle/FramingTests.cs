using Game;

namespace Tests.Battle;

public class FramingTests : BattleTest
{
    [Theory]
    [InlineData(1.7f)]
    [InlineData(-1.7f)]
    public void A_shot_hits_also_who_is_shown_beside_his_spot(float aside)
    {
        CharacterHealth archer = Champion(CharacterUnion.Union_2, default), target = Champion(CharacterUnion.Union_4, new(0, 0, 5));
        target.characterRenderer.Aside = new(aside, 0);
        var shot = Resources.Load<SceneObject>("skill/shot")!.Get<SkillBase>()!;
        SkillBase.SpawnSkill(shot, new([0], default)
        {
            user = archer, target = target, attackEarning = 1, skillMountPoint = archer.characterSkill.mountPointsDic[MountPointType.RightWeapon],
        }, true);
        Seconds(.5f);
        Assert.True(target.HP < target.HPMax);
    }
}
