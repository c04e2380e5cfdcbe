/*
 * Exercises the conditions that measure progress on tasks. Make() creates a checker by its name
 * and parameter, the checker keeps its counts in the Store under a key of its own, and the tests
 * feed it events and read the Store or TaskProgress. One test goes through the signed-in client's
 * real tasks instead, and one lets a Lua table play the checker.
 */
using GameClient;
using GameClient.Scripting;
using Server.Game;
using static GameClient.EventEnum;

namespace Tests;

public sealed class ConditionTests : SignedInTest
{
    const int CommonStone = 40200;
    const int Gem = 10200;
    const int Lead = 8001001;

    sealed class Store : ITaskStat
    {
        public Dictionary<string, long> Root { get; } = [];
        public void SetStat(string key, long value) => Root[key] = value;
        /// <summary>
        /// A missing key reads as 0, not as null, because the default of long is converted to
        /// long?.
        /// </summary>
        public long? GetStat(string key) => Root.GetValueOrDefault(key);
    }

    /// <summary>
    /// xUnit creates the class anew for each case, so that every row starts with an empty store.
    /// </summary>
    readonly Store store = new();

    [Theory]
    [InlineData(8001)]
    [InlineData(3604)]
    public void What_other_modules_know_only_later_lights_its_dot_after_the_sign_in(int task)
    {
        OnServer(player => player.State.Object("Achieve").Object("Reward").Remove(task.ToString()));
        // The friend list arrives only here, after the sign-in, and must still light the mark.
        Client.Friend.InitMyFriends(true, null);
        Serve();
        Assert.True(Client.Task[task]!.NotifyMark.IsNotify);
    }

    TaskChecker Make(string name, string param, int goal = 99) => TaskChecker.CreateChecker(name, param, goal, store);

    /// <summary>
    /// Where a row gives an old and a new value, only the right direction counts: a hero going from
    /// 10 to 13 adds 3, from 13 to 10 nothing, while stones falling from 10 to 7 count as 3 used.
    /// TaskOperate stores the whole goal at once, which is the 99 that Make() sets by default.
    /// </summary>
    [Theory]
    [InlineData("UpgradeHero", "", "UpgradeHero=3", Hero_UpgradeLevel, Lead, 10, 13)]
    [InlineData("UpgradeHero", "", "", Hero_UpgradeLevel, Lead, 13, 10)]
    [InlineData("UseCommonStone", "", "UseCommonStone=3", Item_AmountChange, CommonStone, 10, 7)]
    [InlineData("UseCommonStone", "", "", Item_AmountChange, Gem, 10, 7)]
    [InlineData("HeroUpgradeMeridian", "4|2", "HeroUpgradeMeridian_4_2=1", Hero_UpgradeMeridianLevel, 4, 2)]
    [InlineData("HeroUpgradeMeridian", "4|2", "", Hero_UpgradeMeridianLevel, 4, 3)]
    [InlineData("IntensifyEquip", "10", "IntensifyEquip_10=1", Equip_IntensifyEquip, 1, 1, false, 12, 12)]
    [InlineData("IntensifyEquip", "10", "", Equip_IntensifyEquip, 1, 1, true, 8, 9)]
    [InlineData("BuildEquip", "", "BuildEquip_0=1", Equip_BuildEquip, 91011)]
    [InlineData("ArtifactBreach", "0", "ArtifactBreach_False=1", Artifact_Breach, 1, 1, false, 5)]
    [InlineData("UseHeroKillEnemy", "8001001|9021", "8001001_KillEnemy_9021=2", Game_Campaign_Win, 1001)]
    [InlineData("UseHeroWinCampaign", "8001001|1001", "UseHeroWinCampaign_8001001|1001=1", Game_Campaign_Win, 1001, 0, 3, false, false)]
    [InlineData("UseHeroWinCampaign", "8001001|1001", "", Game_Campaign_Win, 1001, 0, 3, true, false)]
    [InlineData("PlayTrial", "", "PlayTrial=3", Game_Trial_Sweep, 2011, 1, 3)]
    [InlineData("TrialsTheLastThree", "", "", Game_Trial_Enter, 2011, 1)]
    [InlineData("TaskOperate", "5", "TaskOperate_5=99", Task_UnLockSkill)]
    [InlineData("TaskOperate", "5", "", Task_UnLockHero)]
    public void Events_count_under_the_conditions_key(string name, string param, string counted, EventEnum type, params object[] args)
    {
        var condition = Make(name, param);
        // Also checked for rows that count nothing, so that their empty result comes from the
        // arguments and not from an event the checker does not listen to.
        Assert.Contains(type, condition.EventEnums);
        condition.OnEvent(type, args);
        // Compares the entire store, so a stray key or a stored zero fails as well.
        Assert.Equal(counted, string.Join(' ', store.Root.Select(stat => $"{stat.Key}={stat.Value}")));
    }

    [Fact]
    public void Days_count_from_the_first_reading()
    {
        const long day = 86400;
        Assert.Equal(0, Make("DaySinceEnter", "2").TaskProgress);
        Assert.Equal(1, Make("DaySinceEnter", "1").TaskProgress);
        // The first reading has stored EnterTime, or this would throw. Moving it back by 2 * 86400
        // seconds makes today the third day: 3 is now met, 2 is not, and 1 is met as it was on the
        // first day.
        store.Root["EnterTime"] -= 2 * day;
        Assert.Equal([1, 0, 1], Enumerable.Range(1, 3).Select(n => Make("DaySinceEnter", $"{n}").TaskProgress));
        Assert.Equal(2, Make("TotalDay", "7").TaskProgress);
    }

    [Fact]
    public void A_script_can_be_a_condition()
    {
        var lua = new LuaRuntime(_ => null);
        var script = (LuaTable)lua.Run("""
            return {
                SetTaskParam = function(self, param) self.rung = tonumber(param) end,
                get_EventEnums = function() return { 53 } end,
                get_TaskProgress = function(self) return self.rung end,
            }
            """, "condition")!;
        TaskChecker.RegisterChecker("Scripted", () => new LuaTaskChecker(script));
        var condition = Make("Scripted", "1", goal: 2);
        // Has to be enabled before the event is sent below, as the checker is to hear it through
        // EventMgr and not by a direct call.
        condition.Enabled = true;
        Assert.Equal("1/2", condition.ProgressStr);
        // Changing the table alone is not relied on: the event makes the checker look again and
        // find 2 of 2.
        script["rung"] = 2;
        Client.EventMgr.SendEvent(Player_SignIn);
        Assert.True(condition.Completed);
        lua.Close();
    }
}
