/*
 * Checks campaign stages without running a fight: how level text becomes batches of enemies and
 * goes back to text, how drops and gold are shared out, how strong a late boss is, and which state
 * a stage reports. All but the first test take their stages from the signed-in client's campaign
 * and change them in place. Enemies must be initialised before their drops.
 */
using GameClient;
using ZorvPlugin.Data.Json;

namespace Tests.Battle;

public class MapTests : SignedInTest
{
    [Fact]
    public void Levels_are_read_in_batches_and_written_as_they_were()
    {
        // The first enemy has no IsShow and the second no Drop. Writing must leave both absent,
        // yet keep the zeros of BossType and Batch.
        const string text =
            """{"EnemyGroups":[{"Enemys":[{"ID":9021,"Rank":1,"Rating":2,"Level":3,"Appear":3,"BossType":0,"Batch":2,"Drop":4},{"ID":9022,"Rank":1,"Rating":0,"Level":5,"Appear":1,"BossType":2,"Batch":0,"IsShow":true}]}]}""";
        var level = new LevelData(JObject.Parse(text));
        Assert.Equal(text, level.ToJson().ToString());
        // A batch number is an index into the list. Batches 2 and 0 make three entries, and the
        // unused 1 stays as an empty one.
        Assert.Equal([1, 0, 1], level.EnemyGroups[0].EnemyList.Select(batch => batch.Count));
        Assert.Empty(new LevelData(JObject.Parse("""{"EnemyGroups":[{"Enemys":[]}]}""")).EnemyGroups[0].EnemyList);
    }

    [Fact]
    public void What_drops_lies_with_those_who_can_carry_it()
    {
        var stage = Client.Campaign[1005]!;
        var enemies = stage.LevelData!.EnemyGroups.SelectMany(group => group.Enemys).ToList();
        (enemies[0].Drop, enemies[1].Drop, enemies[2].Drop, enemies[3].Drop) = (1, 3, 0, 0);
        stage.Data.SetDropItems("""
            [{"ID":30400,"Probability":100,"Min":400,"Max":400},{"ID":30401,"Probability":0,"Min":9,"Max":9},{"ID":10200,"Probability":30,"Min":1,"Max":1,"FirstDrop":5}]
            """);
        stage.InitEnemy();
        stage.InitDrop();
        // Shares of 1 and 3 split 400 pieces into about 100 and 300, with some play for chance.
        Assert.InRange(enemies[0].Rewards!.DroppedCount, 70, 130);
        // Together it is exactly 400, or 401 when the item with probability 30 falls too. The one
        // with probability 0 would add 9.
        Assert.InRange(enemies[0].Rewards!.DroppedCount + enemies[1].Rewards!.DroppedCount, 400, 401);
        Assert.Null(enemies[2].Rewards);
        Assert.Equal((10200, 5), Assert.Single(stage.Data.GetFirstDropItems()) is var first ? (first.Data.ID, first.Amount) : default);

        var (normal, boss) = (enemies[0], enemies[3]);
        Assert.Equal(normal.HeroInfo!.KillGoldReward, stage.GetKillGoldReward(normal));
        Assert.Equal(boss.HeroInfo!.KillGoldReward * 5, stage.GetKillGoldReward(boss));
        Assert.Equal(stage.OnKillEnemy(normal).DroppedCount, Client.Game.GameInfo.Reward.DroppedCount);
        stage.LevelData.Release();
        Assert.All(enemies, enemy => Assert.True(enemy is { HeroInfo: null, Rewards: null }));
    }

    [Fact]
    public void The_skills_of_demons_grow_with_them()
    {
        var stage = Client.Campaign[1050]!;
        stage.InitEnemy();
        var boss = stage.LevelData!.EnemyGroups[^1].Enemys[0].HeroInfo!;
        Assert.Equal((66, 5 * (19 - 1)), ((int)boss.Level, boss.Skills[0].GetEffectParam(0)));
    }

    [Fact]
    public void A_stage_opens_when_the_boss_before_it_is_beaten()
    {
        var campaign = Client.Campaign;
        campaign.ClearLevel = 1010;
        Assert.Equal((true, false), (campaign[1011]!.Unlocked, campaign[1012]!.Unlocked));
        Assert.Equal(campaign[1010], campaign[1011]!.PrevCampaign);
        Assert.Equal("灯市屿", campaign.GetNowChapter(CampaignType.Normal)!.Name);
        Assert.Equal(0, campaign.GetChapter(2)!.GetNewLevelIndex());
        Assert.Equal(CampaignEnterState.Locked, campaign[1012]!.GetEnterState());
        // The checks have an order: a waiting box blocks an open stage, but a team without
        // strength is reported first, even while the box still waits.
        campaign.BoxCount = 1;
        Assert.Equal(CampaignEnterState.NeedGetRewards, campaign[1011]!.GetEnterState());
        campaign.Team.Reset();
        Assert.Equal(CampaignEnterState.RequireBattlePoint, campaign[1011]!.GetEnterState());
    }
}
