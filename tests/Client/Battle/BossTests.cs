/*
 * Puts a champion with the Boss component against heroes at fixed places and steps the simulation
 * in short slices to watch how bodies move. Blows show up as offsets on the rendered figure or its
 * head, not on the transform, so the tests sample those. Where a fight must last, both sides get
 * their life back after each slice, which also keeps the boss above the half at which he throws
 * heroes back.
 */
using Game;

namespace Tests.Battle;

public class BossTests : BattleTest
{
    [Fact]
    public void A_boss_who_has_lost_half_his_life_throws_the_heroes_back()
    {
        CharacterHealth boss = Champion(CharacterUnion.Union_4, default), hero = Champion(CharacterUnion.Union_2, new(0, 0, -2.5f));
        // With attacks and AI off, only the boss's loss of life can move the hero's body.
        boss.characterAttack.Active = hero.characterAttack.Active = boss.characterAi.Active = hero.characterAi.Active = false;
        boss.Object.Add<Boss>();
        Seconds(.2f);
        var body = (Figure)hero.characterRenderer.MainRenderer!;
        Assert.Equal(Vector3.Zero, body.Blow);

        boss.HP = boss.HPMax * .4f;
        var farthest = 0f;
        // The iterator runs after each slice, so two seconds are sampled; the hero stands at
        // negative Z, hence a throw away from the boss is a minimum.
        for (var i = 0; i < 40; i++, farthest = Math.Min(farthest, body.Blow.Z))
            Seconds(.05f);
        Assert.InRange(farthest, -1, -.3f);
        Assert.Equal(Vector3.Zero, body.Blow);
    }

    [Fact]
    public void A_boss_lunges_at_whom_he_strikes_without_standing_over_him()
    {
        CharacterHealth boss = Champion(CharacterUnion.Union_4, default), hero = Champion(CharacterUnion.Union_2, new(0, 0, -2));
        boss.Object.Add<Boss>();
        var (head, blows, farthest) = (boss.characterSkill.mountPointsDic[MountPointType.Head], 0, 0f);
        hero.doHurt += (_, _, _, _, _) => blows++;
        for (var i = 0; i < 80; i++, hero.HP = hero.HPMax, boss.HP = boss.HPMax)
        {
            Seconds(.05f);
            // The head's offset from the boss's own place is negative when he leans towards the
            // hero at Z -2; the limit of -1.4 leaves .6 between them.
            farthest = Math.Min(farthest, head.Position.Z - boss.transform.Position.Z);
        }
        Assert.True(blows > 0);
        Assert.InRange(farthest, -1.4f, -.3f);
    }

    [Fact]
    public void What_heroes_throw_at_a_boss_from_their_places_does_not_bend_him()
    {
        Watch(34).Object.Add<Crowd>();
        GameManager.ins.IsShow = true;
        var boss = Champion(CharacterUnion.Union_4, default);
        boss.characterRenderer.BodyScale!.LocalScale *= 2;
        boss.Object.Add<Boss>();
        boss.characterAi.Active = boss.characterAttack.Active = false;
        for (var i = 0; i < 4; i++)
            Champion(CharacterUnion.Union_2, new(i - 1.5f, 0, -2), i);
        var body = (Figure)boss.characterRenderer.MainRenderer!;
        // Six seconds of blows from four heroes at X -1.5 to 1.5.
        for (var i = 0; i < 60; i++, boss.HP = boss.HPMax)
        {
            Seconds(.1f);
            Assert.Equal(Vector3.Zero, body.Blow);
        }
    }

    [Fact]
    public void What_a_boss_brings_down_hangs_over_whom_he_strikes_and_lies_there_as_he_is_struck()
    {
        GameManager.ins.IsShow = true;
        CharacterHealth boss = Champion(CharacterUnion.Union_4, default), hero = Champion(CharacterUnion.Union_2, new(0, 0, -2.5f));
        boss.Object.Add<Boss>();
        var (hung, landed) = (0, 0);
        for (var i = 0; i < 160; i++, hero.HP = hero.HPMax, boss.HP = boss.HPMax)
        {
            Seconds(.05f);
            if (Scenes.Find<Limb>() is not { Raised: > 0 } limb)
                continue;
            // A raised limb counts as hung while Fallen is 0 and as landed from 1 on; anything
            // between is skipped as still falling.
            hung += limb.Fallen == 0 ? 1 : 0;
            if (limb.Fallen < 1)
                continue;
            landed++;
            Assert.InRange((limb.To - hero.transform.Position).Length, 0, 1.5f);
        }
        Assert.True(hung > 0 && landed > 0);

        boss.HP = 0;
        Seconds(1);
        Assert.Null(Scenes.Find<Limb>());
    }
}
