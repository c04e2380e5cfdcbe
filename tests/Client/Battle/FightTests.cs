using Game;
using GameClient;

namespace Tests.Battle;

public class FightTests
{
    /// <summary>A scene with one hero and one enemy who go for each other.</summary>
    sealed class Duel : SignedInTest
    {
        readonly StringWriter story = new();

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
            Seconds(seconds);
            return story.ToString();
        }
    }

    [Fact]
    public void Two_meet_and_one_falls_and_the_same_seed_tells_the_same_story()
    {
        static string Story(ulong seed)
        {
            using var duel = new Duel(seed);
            var story = duel.Story(25);
            Assert.True(duel.Hero.isAlive != duel.Enemy.isAlive);
            var (winner, loser) = duel.Hero.isAlive ? (duel.Hero, duel.Enemy) : (duel.Enemy, duel.Hero);
            Assert.True(winner.HP < winner.HPMax && winner.characterState.IsCurrentState(CharacterFSM.State.Idle));
            Assert.False(loser.Object.Active); // It has sunk into the ground.
            return story;
        }

        var story = Story(1);
        foreach (var who in new[] { "hero", "enemy" })
            foreach (var what in new[] { "runs", "attacks", "loses" })
                Assert.Contains($"{who} {what}", story);
        Assert.Equal(story, Story(1));
        Assert.NotEqual(story, Story(2));
    }

    /// <summary>A trial, and a great demon with the waves after him.</summary>
    [Theory]
    [InlineData(2023)]
    [InlineData(1010)]
    public void A_fight_goes_the_same_however_it_is_seen(int stage)
    {
        var story = Story(fromElsewhere: false);
        Assert.InRange(story.Count, 100, int.MaxValue);
        Assert.Equal(story, Story(fromElsewhere: true));

        List<string> Story(bool fromElsewhere)
        {
            const int otherLooks = 2;
            using var fight = new CampaignFight();
            if (stage > 2000)
                fight.EnterTrial(stage);
            else
            {
                var map = fight.Enter(stage, heroes: 5, level: 30, skilled: true);
                GameUI.AdventurePlayBoard.Show();
                map.FightBoss(null);
                fight.Serve();
            }
            if (fromElsewhere)
            {
                RandomStream.Looks.Seed(otherLooks);
                var camera = Camera.Main!;
                camera.FieldOfView *= 2;
                camera.Object.Get<Crowd>()!.Active = false; // All are seen where they stand.
                var framing = camera.Object.Get<FightFraming>()!;
                (framing.Pitch, framing.MarchPitch, framing.Nearest) = (70, 60, 2);
            }
            List<string> told = [];
            GameEvent.Ins.onCharacterHurt += (murderer, sufferer, damage, _, _, _) =>
                told.Add($"{Time.Now:f2} {murderer.Object.Name} takes {damage} from {sufferer.Object.Name} at {sufferer.transform.Position}");
            for (var end = Time.Now + 60; Time.Now < end; CampaignFight.Pass(1))
                fight.Serve();
            return told;
        }
    }
}
