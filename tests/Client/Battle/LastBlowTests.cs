using Game;
using static Tests.Battle.CampaignFight;

namespace Tests.Battle;

/// <summary>What the player sees when a fight ends.</summary>
public class LastBlowTests
{
    /// <summary>In these trials the last demon falls beside the court, or at one side of the picture.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, false)]
    [InlineData(1, true)]
    [InlineData(2, true)]
    public void Whoever_falls_last_is_near_the_middle_and_all_heroes_are_in_the_picture(int seed, bool television)
    {
        const float seen = .85f, aside = .3f;
        App.Television = television;
        using var fight = new CampaignFight((ulong)seed);
        fight.EnterTrial(2023);
        while (!GameManager.ins.IsEnding)
            Pass(1 / 60f);
        var (looks, faults) = (0, new List<string>());
        for (var start = Time.RealNow; Time.RealNow < start + seen; GameLoop.RunFrame(1 / 60f))
        {
            var view = Camera.Main!;
            faults.AddRange(Party.Heroes(alive: true).Where(hero => view.Excess(hero.characterRenderer.Standing, .6f) != 0)
                .Select(hero => $"{hero.Object.Name} is cut off after {Time.RealNow - start:0.00} s"));
            if (DeathAnimation.All.Find(static body => body.Character!.characterRenderer.IsBacklit) is not { } fallen)
                continue;
            looks++;
            var middle = view.WorldToViewport(fallen.Character!.characterSkill.mountPointsDic[MountPointType.Body].Position).X;
            if (MathF.Abs(middle - .5f) > aside)
                faults.Add($"{fallen.Object.Name} is at {middle:0.00} after {Time.RealNow - start:0.00} s");
        }
        Assert.InRange(looks, 30, int.MaxValue);
        Assert.Empty(faults);
    }
}
