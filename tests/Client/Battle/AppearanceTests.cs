/*
 * Tests what a fighter looks like: the flash when hurt, the special weapon, the textures by grade,
 * skins, poses and the copy shown on screens. Most tests change the enemy's renderer and compare
 * which material object it wears then, not the colours, so Assert.Same is the real check.
 */
using Game;

namespace Tests.Battle;

public class AppearanceTests : BattleTest
{
    readonly CharacterHealth hero, enemy;

    public AppearanceTests() => (hero, enemy) = (Fighter(CharacterUnion.Union_2), Fighter(CharacterUnion.Union_4, new(3, 0)));

    Material Body => enemy.characterRenderer.MainRenderer!.SharedMaterials[0];

    [Fact]
    public void A_blow_lights_up_for_a_moment()
    {
        var looks = enemy.characterRenderer;
        Frames();
        var normal = Body;
        Assert.NotSame(hero.characterRenderer._normalMat[0], normal);
        // A negative value must not light anything up, whereas the 5 further down does so at once
        // and for less than a tenth of a second.
        looks.HurtBlink(-1, hero, false, null);
        Frames(2);
        Assert.Same(normal, Body);

        looks.HurtBlink(5, hero, false, null);
        Assert.Same(looks._hurtMat[0], Body);
        Seconds(.1f);
        Assert.Same(normal, Body);
    }

    [Fact]
    public void Of_two_passing_looks_the_first_to_end_brings_the_normal_one_back()
    {
        var looks = enemy.characterRenderer;
        Frames();
        Material Weapon() => looks.WeaponRenderer!.SharedMaterials[0];
        looks.SetSpecialWeaponWithTimeLimit(2);
        Seconds(1);
        looks.SetSpecialWeaponWithTimeLimit(2);
        Assert.Same(looks._weaponMaterials[1], Weapon());
        // The first look ends after 2 seconds and the second after 3. At 2.05 the normal weapon is
        // already back, so the timers do not extend each other.
        Seconds(1.05f);
        Assert.Same(looks._weaponMaterials[0], Weapon());
    }

    [Theory]
    [InlineData(4, 5)]
    [InlineData(6, 0)]
    public void Wears_the_textures_of_its_grade(int grade, int expected)
    {
        var looks = enemy.characterRenderer;
        // Each texture is as wide as its grade, so the width tells which was chosen. Grade 4 takes
        // that of 5, the next one known above it, and grade 6 finds none.
        foreach (var known in (int[])[1, 3, 5])
            looks.characGradeTexture.Add(new() { Grade = known, Texture = new(known, 1, []) });
        looks.TextureIndex = grade;
        looks.InitTexture();
        Assert.Equal(expected, Body.MainTexture ? Body.MainTexture.Width : 0);
    }

    [Fact]
    public void Skins_follow_one_another()
    {
        var looks = enemy.characterRenderer;
        // Without skins this call must simply do nothing.
        looks.SetAsNext();
        looks._skins.AddRange([[new(Material.Grey)], looks._normalMat]);
        looks.SetAsNext();
        Assert.Same(looks._skins[0][0], Body);
        looks.SetAsNext();
        Assert.Same(looks._skins[1][0], Body);
    }

    [Fact]
    public void A_model_for_screens_moves_while_the_game_stands_still()
    {
        // With the scale at 0 only a model that does not depend on game time can get from one
        // animation to the next.
        Time.Scale = 0;
        var shown = CharacterUIShow.SetPrefabToUIShow(hero.Object)!;
        var animator = shown.characterState.animator;
        Assert.Equal(LayerManager.GetLayerIndex(LayerManager.ins.uiHero), shown.characterRenderer.MainRenderer!.Object.Layer);
        shown.PlaySkillAnim(2);
        Frames(3);
        Assert.Equal("skill2", animator.State);
        Frames(180);
        Assert.Equal("stand", animator.State);
        shown.PlayDeathAnim();
        Frames(300);
        Assert.Equal("idle0", animator.State);
        Assert.Null(CharacterUIShow.SetPrefabToUIShow(new SceneObject("stone")));
        Assert.StartsWith("no character ui show", TakeError());
    }

    [Fact]
    public void Heroes_stand_as_their_weapon_is_held()
    {
        foreach (var (name, pose) in ((string, string)[])[("jianke", "idle.blade"), ("sanji", "idle.up"), ("junshi", "idle.fan")])
            Assert.Equal(pose, Resources.Load<SceneObject>("hero/" + name)!.Clone().GetBelow<Animator>(hidden: true)!.ClipIn("stand")!.Name);
    }
}
