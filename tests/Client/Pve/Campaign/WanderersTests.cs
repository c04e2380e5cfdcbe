/*
 * Compares the enemies a stage lists with those that Wanderers.Join puts in their places, using
 * the campaign data of the signed-in client. InitEnemy comes before the enemy lists are read.
 */
using GameClient;

namespace Tests;

public class WanderersTests : SignedInTest
{
    [Fact]
    public void Who_comes_from_another_isle_is_as_strong_as_the_one_whose_place_he_takes()
    {
        for (var id = 1011; id <= 1080; id++)
        {
            var stage = Client.Campaign[id]!;
            stage.InitEnemy();
            var own = stage.Data.GetEnemyList(isBoss: false);
            var met = new HashSet<int>();
            var wanderers = new Wanderers(stage);
            for (var i = 0; i < 40; i++)
                foreach (var (here, there) in own.Zip(wanderers.Join(own)))
                {
                    met.Add(there.ID);
                    Assert.Equal(Strength(here), Strength(there));
                }
            // Join may choose differently on each call, so 40 rounds gather the IDs. A stage with
            // 4 kinds in a chapter of Index 1 must show 4 * 2 = 8 of them, and from Index 2 on 4 *
            // 3 = 12.
            Assert.Equal(own.Count * Math.Min(3, stage.Data.Chapter!.Index + 1), met.Count);
        }

        static object Strength(EnemyDef enemy) =>
            enemy.HeroInfo is { } hero ? (hero.FightAttr.Life, hero.FightAttr.Attack, hero.FightAttr.Armor, hero.Data.Data.AttackRange, hero.Data.Data.MoveSpeed, hero.KillGoldReward) : 0;
    }

    [Fact]
    public void No_kind_comes_in_two_waves_in_a_row()
    {
        var stage = Client.Campaign[1054]!;
        stage.InitEnemy();
        // One Wanderers serves all 30 waves, because the rule links each wave with the one before
        // it.
        var (waves, wanderers) = (new CampaignWaveInfo(stage), new Wanderers(stage));
        HashSet<int> last = [];
        for (var i = 0; i < 30; i++)
        {
            waves.SetWaveEnemy();
            var wave = wanderers.Join(waves.WaveEnemyDefs).Select(static enemy => enemy.ID).ToHashSet();
            Assert.False(wave.Overlaps(last));
            last = wave;
        }
    }

    [Fact]
    public void Nobody_comes_to_the_first_isle() => Assert.Empty(new Wanderers(Client.Campaign[1004]!).Prefabs);
}
