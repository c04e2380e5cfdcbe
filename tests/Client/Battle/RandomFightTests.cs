/*
 * Plays the random fights numbered 1 to 20 and demands a winner of each, quoting its story
 * otherwise.
 */
using Benchmarks;

namespace Tests.Battle;

public class RandomFightTests : SignedInTest
{
    [Fact]
    public void Fights_of_all_kinds_of_fighters_come_to_their_end()
    {
        for (var number = 1; number <= 20; number++)
        {
            var fight = new RandomFight(number);
            Assert.True(fight.Win() is not null, $"Fight {number}: {fight.Story}");
        }
    }
}
