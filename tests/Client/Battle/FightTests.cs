/*
 * Checks that a fight depends on its seed and not on how it is shown. Duel puts one hero against
 * one enemy and writes down their changes of state and losses, and two duels with the same seed
 * must give the same text. The theory does this for whole fights in each mode through FightCourse,
 * with other frame lengths and display settings.
 */
using Game;
using GameClient;

namespace Tests.Battle;

public class FightTests
{
    /// <summary>A scene with one hero and one enemy who go for each other.</summary>
    sealed class Duel : SignedInTest
    {
        readonly StringWriter story = new();

        /// <summary>
        /// The steps build on each other. Cloning the rules provides GameManager.ins, whose mode is
        /// then replaced; the seed is set after that frame, so that set-up can't use up its
        /// numbers; and prefabs are loaded before fighters are made from them.
        /// </summary>
        public Duel(ulong seed)
        {
            Client.Game.Mode = GameMode.Campaign;
            Resources.Load<SceneObject>("battle/rules")!.Clone();
            GameManager.ins.gameModeBase = new() { gameManager = GameManager.ins }; // The base mode has no road and no waves.
            Frames();
            RandomStream.Rules.Seed(seed);
            var (ours, theirs) = (Beginner(8001001), Beginner(8002001));
            CharacterManager.Ins.LoadPreloadPrefabs([ours.Data.Data.Prefab, theirs.Data.Data.Prefab]);
            var model = CharacterManager.Ins.InsCharacterFromPreload(ours.Data.Data.Prefab, new(-7, 0), Quaternion.Identity);
            Hero = Follow("hero", Game.Hero.CreateHero(model, ours, 0));
            Enemy = Follow("enemy", Game.ArenaEnemy.CreateArenaEnemy(new(7, 0, 3), Quaternion.Identity, new() { HeroInfo = theirs }));
        }

        public CharacterHealth Hero { get; }
        public CharacterHealth Enemy { get; }

        static HeroInfo Beginner(int id) => new(id, 0, 0, 1, 0, 0, 0, 1, null);

        CharacterHealth Follow(string name, CharacterCom kind)
        {
            var fighter = kind.characterHealth;
            // Without this the two would not look for each other.
            fighter.characterAi.AutoFindPath = true;
            var states = fighter.characterState.fsm;
            states.OnRunEnter += _ => Tell("runs");
            states.OnAttackEnter += _ => Tell("attacks");
            states.OnDeathEnter += _ => Tell("falls");
            fighter.doHurt += (_, damage, _, _, _) => Tell($"loses {damage}");
            return fighter;

            void Tell(string what) => story.WriteLine($"{Time.Now:f2} {name} {what} at {fighter.transform.Position}");
        }

        public string Story(float seconds)
        {
            // The writer is never emptied, so a second call would return the story from its
            // beginning.
            Seconds(seconds);
            return story.ToString();
        }
    }

    [Fact]
    public void Two_meet_and_one_falls_and_the_same_seed_tells_the_same_story()
    {
        static string Story(ulong seed)
        {
            // The duel is disposed of before the next one is built, since both use the one
            // GameManager.ins.
            using var duel = new Duel(seed);
            var story = duel.Story(25);
            // Exactly one of them must be alive, so both a draw and an unfinished fight fail.
            Assert.True(duel.Hero.isAlive != duel.Enemy.isAlive);
            var (winner, loser) = duel.Hero.isAlive ? (duel.Hero, duel.Enemy) : (duel.Enemy, duel.Hero);
            // The winner must have been hurt, which rules out a one-sided fight, and must have
            // come to rest.
            Assert.True(winner.HP < winner.HPMax && winner.characterState.IsCurrentState(CharacterFSM.State.Idle));
            Assert.False(loser.Object.Active); // It has sunk into the ground.
            return story;
        }

        var story = Story(1);
        foreach (var who in new[] { "hero", "enemy" })
            foreach (var what in new[] { "runs", "attacks", "loses" })
                Assert.Contains($"{who} {what}", story);
        Assert.Equal(story, Story(1));
        // Another seed has to change the story, or the equality above would also hold if the seed
        // had no effect.
        Assert.NotEqual(story, Story(2));
    }

    /// <summary>A menu covers it, the picture is upright or wide, effects are few or many, and frames are even or not: no blow falls otherwise.</summary>
    [Theory]
    [InlineData("stage")]
    [InlineData("boss")]
    [InlineData("trial")]
    [InlineData("world boss")]
    [InlineData("prologue")]
    [InlineData("maze")]
    [InlineData("arena")]
    [InlineData("duel")]
    [InlineData("tower")]
    [InlineData("mine")]
    public void A_fight_goes_the_same_however_it_is_seen(string kind)
    {
        var course = FightCourse.Of(kind, [1 / 60f]);
        // Two courses in which nothing happens would be equal as well, so at least 20 lines are
        // asked for.
        Assert.InRange(course.Count, 20, int.MaxValue);
        // The uneven frames run from .004 s to .11 s, so some may bring no step of the simulation
        // and others several at once.
        Assert.Equal(course, FightCourse.Of(kind, [.004f, .021f, .05f, .016f, .11f], isCovered: true, effects: EffectLevel.Low));
        Assert.Equal(course, FightCourse.Of(kind, [1 / 30f], onTelevision: true));
    }
}
