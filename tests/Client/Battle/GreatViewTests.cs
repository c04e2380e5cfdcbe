using Game;

namespace Tests.Battle;

public class GreatViewTests : BattleTest
{
    [Theory]
    [InlineData("falls")]
    [InlineData("gives way")]
    [InlineData("is covered")]
    public void Who_is_filmed_from_near_performs_until_his_moment_ends(string how)
    {
        var light = Stage(Watch(37));
        CharacterHealth caster = Champion(CharacterUnion.Union_2, default), next = Champion(CharacterUnion.Union_2, new(2, 0, 0), 1);
        Seconds(1);
        var figure = (Figure)caster.characterRenderer.MainRenderer!;
        Cast(caster);
        light.HighLight(caster);
        Seconds(.3f);
        Assert.Equal((true, true), (HighLightCamera.IsNear, figure.Performs));

        Time.Scale = 0;
        Frames(120);
        Assert.Equal((true, true), (HighLightCamera.IsNear, figure.Performs));
        Time.Scale = 1;
        if (how == "falls")
            caster.Damage(false, 1e6f, true, next.characterState, true);
        else if (how == "gives way")
            light.HighLight(next);
        else
            GameManager.ins.IsShow = false;
        Seconds(.3f);
        Assert.Equal((false, false), (HighLightCamera.IsNear, figure.Performs));
    }
}
