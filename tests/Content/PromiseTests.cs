/*
 * Checks what tables, texts and screens promise against what the client then shows or the server
 * then gives. Some tests only read tables and client data. Others change the player's state
 * through OnServer and then look at what the client makes of it, or move Clock forward and call
 * CheckDaytime before they look. Failures are mostly gathered in lists and reported together, so
 * one run names them all.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using GameClient;
using GameUI;
using Server.Game;

namespace Tests;

/// <summary>What tables and texts promise comes true.</summary>
public sealed class PromiseTests : SignedInTest
{
    readonly Server.Tables tables = new(new(BuiltContent.Folder));

    /// <summary>Experience beyond the last level would be lost.</summary>
    [Theory]
    [InlineData("ArtifactLevel", "Exp")]
    [InlineData("GuildLevel", "Exp")]
    [InlineData("HeroLevel", "Exp")]
    [InlineData("MantraLevel", "MantraExp")]
    public void The_highest_level_takes_no_more_food(string table, string exp) =>
        Assert.Equal(tables[table][^2].Long(exp), tables[table][^1].Long(exp));

    [Fact]
    public void Every_rules_button_shows_rules()
    {
        Client.Login.InitLogin();
        MainUI.Show();
        // DeclaredOnly leaves an inherited method to the class that declares it, so that it is not
        // tried again for each subclass. Only methods without parameters can be called without
        // knowing the screen.
        var buttons = from type in typeof(BaseUI).Assembly.GetTypes()
                      where type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && !type.ContainsGenericParameters
                      from method in type.GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
                      where method.Name.EndsWith("ShowRule", StringComparison.Ordinal) && method.GetParameters().Length == 0
                      select method;
        List<string> seen = [], empty = [];
        foreach (var button in buttons)
        {
            try
            {
                // The screen is made without running its constructor, so its fields are unset. A
                // method that needs one of them throws a NullReferenceException, which Invoke
                // wraps in a TargetInvocationException.
                button.Invoke(RuntimeHelpers.GetUninitializedObject(button.DeclaringType!), null);
            }
            catch (TargetInvocationException e) when (e.InnerException is NullReferenceException)
            {
                continue; // It shows the rules of what its screen was opened for.
            }
            if (UI.Dialog.GetBaseUI(UIType.Dialog_CommonRule) is not CommonRuleDialog shown)
                continue;
            seen.Add(shown.txtTitle.Value);
            if (shown.txtRule.Value == "")
                empty.Add(shown.txtTitle.Value);
            // Closing matters for the next round: a dialog left open would be taken for that of
            // the next button, even if it shows none.
            UI.Dialog.CloseUI();
        }
        Assert.Empty(empty);
        // Many buttons may be skipped above, and with all of them skipped the list of empty rules
        // would be empty too. This makes sure that enough rules were really seen.
        Assert.True(seen.Count > 20, string.Join(' ', seen));
    }

    [Fact]
    public void Whoever_follows_a_task_as_a_source_finds_the_item_there()
    {
        List<string> lost = [];
        // Looks at the sources of each item that a task gives. A source that leads to daily tasks
        // or achievements needs a task of that mode which is listed and gives the item. A source
        // that leads to any other mode of task counts as lost at once.
        foreach (var task in tables["Task"])
            foreach (var (item, _) in task.Pairs())
                lost.AddRange(
                    from way in Client.Item[item]!.GetWayInfo.GetWayList().OfType<ItemGetWayTask>()
                    where way.Mode is not (TaskMode.DailyTask or TaskMode.AchieveTask) || !Client.Task.Any(listed => listed.Data.TaskMode == way.Mode && listed.TaskChecker is not INotShowInTaskList
                        && listed.Data.RewardList.Exists(reward => reward.Data.ID == item))
                    select $"{way.GetName()}: {Client.Item[item]!.Name}");
        Assert.Empty(lost.Distinct());
    }

    [Fact]
    public void Whatever_a_hero_needs_of_its_own_kind_has_a_source()
    {
        // Heroes without a soul stone are left out. For the others, a hero of rank 5, rating 5 and
        // level 60 is made, because HeroFuseGet needs an owned hero to say which item it wants.
        var missing =
            from hero in Client.Hero.GetAllHeros(0, true)
            where hero.Data.SoulStone != null
            let owned = new HeroInfo(Heroes.Make(tables, hero.Data.ID * 1000 + 1, rank: 5, rating: 5, level: 60).ToJsonString())
            from item in (ItemData?[])[hero.Data.SoulStone, new HeroFuseGet(owned).Wanted]
            where item.GetWayInfo.GetWayList().Count == 0
            select item.Name;
        Assert.Empty(missing.Distinct());
    }

    /// <summary>Spending what one has must not undo an achievement that was announced.</summary>
    [Fact]
    public void Achievements_stay_when_the_player_spends_everything()
    {
        // Completed counts only achievements whose reward can still be fetched. So the honour is
        // set high to reach many of them, and the record of fetched rewards is cleared.
        OnServer(player =>
        {
            player.Profile["Honour"] = 1_000_000;
            player.State.Object("Achieve").Object("Reward").Clear();
        });
        var reached = Completed();
        OnServer(player =>
        {
            player.Profile["Honour"] = 0;
            // Gold is set through Restore as a value with a starting time, apart from the amounts
            // in the bag, so both have to be emptied.
            player.State.Object("Restore")["Gold"] = new JsonObject { ["Value"] = 0, ["Start"] = player.Now };
            foreach (var (_, stack) in player.State.Object("Bag"))
                stack!["Amount"] = 0;
            // ToList ends the search before the first removal, because an object must not change
            // while it is being enumerated. The heroes of the team stay.
            foreach (var hero in player.State.Object("Hero").Select(hero => hero.Key).Where(id => player.Team.All(member => member.Long().Key() != id)).ToList())
                player.State.Object("Hero").Remove(hero);
        });
        // Only losses count: an achievement that is reached just now does no harm.
        Assert.Empty(reached.Except(Completed()));

        static List<string> Completed() =>
            [.. Client.Task.Where(task => task is { CanGetReward: true, Data.TaskMode: TaskMode.AchieveTask }).Select(task => $"{task.Data.ID} {task.Data.Description}")];
    }

    [Fact]
    public void Each_level_pays_its_own_rewards_when_it_is_reached()
    {
        var levels = tables["Player"];
        // A description that starts with "10级时获得" dates its item to level 10. For others the group
        // is empty text, and they drop out.
        var dated = tables["Item"].Select(item => (Item: item.ID, Level: Regex.Match(item.Text("Description"), "^(\\d+)级时获得").Groups[1].Value))
            .Where(item => item.Level != "").ToList();
        Assert.NotEmpty(dated);
        // The last reward of the highest level is added by hand, so that the end of the table is
        // checked even if no text names it. This takes the rows as levels 1 up to their count.
        foreach (var (level, item) in dated.Select(item => (int.Parse(item.Level), item.Item)).Append((levels.Count, levels[^1].Pairs()[^1].Item)))
        {
            // Puts the player just before the level: the rewards count as paid up to the one
            // below, and the experience is that of the row below. For level 10 this is levels[8],
            // the row of level 9. The level must be at least 2, or the index falls below zero.
            OnServer(player =>
            {
                player.RewardedLevel = level - 1;
                player.State.Object("Restore")["Exp"] = new JsonObject { ["Value"] = levels[level - 2].Long("Exp"), ["Start"] = player.Now };
            });
            // Stays null until the callback runs. If no answer has come after Serve, the check
            // below sees an empty list and fails for the missing item.
            List<RewardItemInfo>? rewards = null;
            Client.Me.GetLevelUpReward((_, _, _, given) => rewards = given);
            Serve();
            Assert.Contains(rewards ?? [], reward => reward.Data.ID == item);
        }
    }

    [Fact]
    public void The_countdown_of_a_closed_trial_ends_when_it_opens()
    {
        // Five hours do not divide a day evenly, so the 34 rounds for each trial meet it at
        // changing times of day. The clock is not set back, neither after a countdown nor between
        // trials.
        foreach (var trial in Client.Trial.GetAllChapters())
            for (var hour = 0; hour < 7 * 24; hour += 5)
            {
                Clock.Skip(TimeSpan.FromHours(5));
                Client.System.CheckDaytime();
                if (trial.TodayCanEnter)
                    continue;
                var left = trial.SecondsUntilOpen;
                // The trial must still be closed one second before the countdown ends and open
                // when it does, so a countdown that is off by a second either way fails.
                Clock.Skip(TimeSpan.FromSeconds(left - 1));
                Client.System.CheckDaytime();
                Assert.False(trial.TodayCanEnter);
                Clock.Skip(TimeSpan.FromSeconds(1));
                Client.System.CheckDaytime();
                Assert.True(trial.TodayCanEnter);
            }
    }

    /// <summary>The board asks for a higher grade of each skill, the skills' page for a level: neither may let pass what the other refuses.</summary>
    [Fact]
    public void The_levels_that_a_special_skill_needs_also_need_the_grades()
    {
        // A skill has several rows with the same ID, one for each Rating, so a lookup is needed to
        // get them all.
        var skills = tables["HeroSkill"].ToLookup(row => row.ID);
        var grades = tables["HeroSpecialSkill"];
        foreach (var hero in tables["HeroField"].Select(row => tables["HeroData"].Find(row.ID)!))
            foreach (var (grade, n) in from grade in grades.SkipLast(1) from n in Enumerable.Range(1, 3) select (grade, n))
            {
                // Finds the highest row that the board's grade still refuses, leaving out the
                // skill's top row, which has no higher grade. Its MaxLevel must lie below the
                // level asked for, so that the skills' page refuses it too. With ratings 1, 2 and
                // 3, highest levels 10, 20 and 30 and a Grade of 2, the row of rating 2 is found,
                // and the level asked for must be at least 21. If no row is found, there is
                // nothing to compare.
                var refused = skills[hero.Int($"Skill{n}_ID")].OrderBy(row => row.Int("Rating")).SkipLast(1).LastOrDefault(row => row.Int("Rating") <= grade.Int("Grade"));
                Assert.True(refused == null || refused.Int("MaxLevel") < grade.Int($"Skill{n}_Level"), $"{hero.Text("Name")} {n} {grade.Text("Name")}");
            }
    }
}
