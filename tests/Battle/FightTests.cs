/*
 * Lets two computer-led fighters meet and checks that the seed alone decides the course of the
 * fight, and that a fight allocates nothing once it is warm. Duel sets up both fighters and writes
 * their events down as text. Story plays for some seconds and returns that text, while Garbage
 * silences it and counts allocated bytes.
 */
using Game;

namespace Tests.Battle;

public class FightTests
{
    /// <summary>A scene with one hero and one enemy who go for each other.</summary>
    sealed class Duel : BattleTest
    {
        readonly StringWriter story = new();
        bool isTold = true;

        public Duel(ulong seed)
        {
            // Seeded before anyone joins, so that random draws during the setup repeat as well.
            RandomStream.Rules.Seed(seed);
            Hero = Join("hero", CharacterUnion.Union_2, new(-7, 0));
            Enemy = Join("enemy", CharacterUnion.Union_4, new(7, 0, 3));
        }

        public CharacterHealth Hero { get; }
        public CharacterHealth Enemy { get; }

        CharacterHealth Join(string name, CharacterUnion side, Vector3 at)
        {
            var fighter = Champion(side, at);
            fighter.characterAi.AutoFindPath = true;
            var states = fighter.characterState.fsm;
            states.OnRunEnter += _ => Tell("runs");
            states.OnAttackEnter += _ => Tell("attacks");
            states.OnDeathEnter += _ => Tell("falls");
            fighter.doHurt += (_, damage, _, _, _) => Tell("loses", damage);
            return fighter;

            void Tell(string what, float? much = null)
            {
                // Building a line allocates, which would count as garbage of the fight.
                if (isTold)
                    story.WriteLine($"{Time.Now:f2} {name} {what} {much} at {fighter.transform.Position}");
            }
        }

        public string Story(float seconds)
        {
            Seconds(seconds);
            return story.ToString();
        }

        /// <summary>Bytes that some seconds of fighting leave; nobody falls, and the enemy is driven away now and then.</summary>
        public long Garbage(float seconds)
        {
            isTold = false;
            Hero.isNeverHurt = true;
            // The maximum is raised first, as the argument is evaluated before the call. With a
            // million life the enemy outlasts the measurement.
            Enemy.SetHPSafe(Enemy.HPMax = 1e6f);
            var before = GC.GetAllocatedBytesForCurrentThread();
            // Sixty steps make a second: 12 seconds are 720 steps, with the enemy moved at 300 and
            // 600.
            for (var i = 1; i <= seconds * 60; i++)
            {
                // Moving the enemy away makes the fighters run again, so that walking is measured
                // and not only blows.
                if (i % 300 == 0)
                    Enemy.transform.Position += new Vector3(6, 0);
                Frames();
            }
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    [Fact]
    public void Two_meet_and_one_falls_and_the_same_seed_tells_the_same_story()
    {
        static string Story(ulong seed)
        {
            using var duel = new Duel(seed);
            var story = duel.Story(25);
            // Unequal flags mean that exactly one of them still stands.
            Assert.True(duel.Hero.isAlive != duel.Enemy.isAlive);
            var (winner, loser) = duel.Hero.isAlive ? (duel.Hero, duel.Enemy) : (duel.Enemy, duel.Hero);
            // The winner must have been hurt, so the fight was not one-sided, and must have come
            // to rest.
            Assert.True(winner.HP < winner.HPMax && winner.characterState.IsCurrentState(CharacterFSM.State.Idle));
            Assert.False(loser.Object.Active); // It has sunk into the ground.
            return story;
        }

        var story = Story(1);
        foreach (var who in new[] { "hero", "enemy" })
            foreach (var what in new[] { "runs", "attacks", "loses" })
                Assert.Contains($"{who} {what}", story);
        Assert.Equal(story, Story(1));
        // Another seed must change the story, or the equality above would prove nothing about the
        // seed.
        Assert.NotEqual(story, Story(2));
    }

    [Fact]
    public void A_running_fight_leaves_no_garbage()
    {
        using var duel = new Duel(1);
        // The first run takes the one-time allocations, such as caches and growing lists, so the
        // second can be held to zero.
        duel.Garbage(12);
        Assert.Equal(0, duel.Garbage(20));
    }
}
