using Game;

namespace Tests.Battle;

public class BossTests : BattleTest
{
    [Fact]
    public void A_boss_who_has_lost_half_his_life_throws_the_heroes_back()
    {
        CharacterHealth boss = Champion(CharacterUnion.Union_4, default), hero = Champion(CharacterUnion.Union_2, new(0, 0, -2.5f));
        boss.characterAttack.Active = hero.characterAttack.Active = boss.characterAi.Active = hero.characterAi.Active = false;
        boss.Object.Add<Boss>();
        Seconds(.2f);
        var body = (Figure)hero.characterRenderer.MainRenderer!;
        Assert.Equal(Vector3.Zero, body.Blow);

        boss.HP = boss.HPMax * .4f;
        var farthest = 0f;
        for (var i = 0; i < 40; i++, farthest = Math.Min(farthest, body.Blow.Z))
            Seconds(.05f);
        Assert.InRange(farthest, -.7f, -.3f);
        Assert.Equal(Vector3.Zero, body.Blow);
    }
}
