/*
 * Plays a whole trial fight for several seeds with foes kept nearly dead, and checks that a great
 * skill is still seen to land and that the victory is shown long enough.
 */
using Game;

namespace Tests.Battle;

public class GreatMomentTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_team_whose_foes_fall_at_once_is_still_seen_with_a_great_skill_and_with_its_joy(int seed)
    {
        const float weak = .1f, joy = 2;
        using var fight = new CampaignFight((ulong)seed);
        fight.EnterTrial(2023, skilled: true);
        GameManager.ins.AutoUseSkill = true;
        // Slot 2 holds the great skill. Without a cooldown the automatic use can cast it at once.
        foreach (var hero in Hero.HeroList)
            hero!.characterSkill.skillSlots[2].currentCD = 0;
        var (performed, decided) = (false, double.PositiveInfinity);
        GameEvent.Ins.OnEnd += _ => decided = Time.Now;
        for (var end = Time.Now + 100; FightShow.Ins.Now is not { Kind: BeatKind.Victory }; GameLoop.RunFrame(1 / 60f))
        {
            Assert.True(Time.Now < end, "Nobody wins");
            performed |= FightShow.Ins.Now is { Skill: { }, HasLanded: true };
            // Repeated each frame, so that foes who enter later are weakened to a tenth of their
            // life as well.
            foreach (var fighter in CharacterManager.Fighters)
                if (!fighter.characterRenderer.IsOurs && fighter.characterHealth is { isAlive: true } health)
                    health.HP = Math.Min(health.HP, weak * health.HPMax);
        }
        Assert.True(performed);
        // The wait below is measured in game time from the decision, but the joy in real time,
        // since the two can run at different speeds. The wait relies on OnEnd having fired, as
        // decided is infinite until then.
        var seen = Time.RealNow;
        while (Time.Now < decided + GameManager.ins.delayTime)
            GameLoop.RunFrame(1 / 60f);
        Assert.InRange(Time.RealNow - seen, joy, 10);
    }
}
