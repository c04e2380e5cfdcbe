/*
 * Drives Onrush by hand with two teams of three whose own minds and attacks are switched off, so
 * that life changes only where the test changes it.
 */
using Game;

namespace Tests.Battle;

public class OnrushTests : BattleTest
{
    [Fact]
    public void The_team_that_has_lost_less_life_presses_forward_for_a_while_and_the_court_turns()
    {
        var all = Enumerable.Range(0, 6).Select(i => Champion(i < 3 ? CharacterUnion.Union_2 : CharacterUnion.Union_4, new(i, 0), i % 3)).ToList();
        foreach (var fighter in all)
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
        var onrush = new Onrush();
        Assert.Null(Choose());
        // The second team has now lost more, so the answer is true for the first. It lapses to
        // null within the next 5.1 seconds.
        all[4].HP /= 2;
        Assert.True(After(2));
        Assert.Null(After(5.1f));
        Assert.True(onrush.Turn > 5);
        all[0].HP /= 2;
        Assert.False(After(2));

        // Two don't press three.
        all[5].Suicide();
        Assert.Null(After(.1f));

        bool? After(float seconds)
        {
            for (var end = Time.Now + seconds; Time.Now < end; Choose())
                Frames();
            return Choose();
        }

        bool? Choose() => onrush.Choose([.. all.Where(static fighter => fighter.isAlive).Select(static fighter => new CrowdMember(fighter.characterRenderer, default, default, default, default))]);
    }
}
