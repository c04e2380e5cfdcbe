/*
 * Checks game data against the signed-in client: tasks and guides must not point to a locked
 * screen, story steps must mention the level they wait for, and locked buttons and the ticket shop
 * must refer to things that exist. Each test gathers the offending entries into a list or query
 * and expects it to be empty, so a failure names the data rows to correct.
 */
using System.Text.RegularExpressions;
using GameClient;
using GameUI;

namespace Tests;

/// <summary>Tasks and guides lead the player only to what is open, or tell when it opens.</summary>
public sealed class WayTests : SignedInTest
{
    [Fact]
    public void Listed_tasks_and_guides_lead_to_open_screens()
    {
        List<string> locked = [];
        for (var level = 1; level <= 50; level++)
        {
            Client.Me.Level.SetLevel(level, 0);
            foreach (var func in Client.FuncMgr.All)
            {
                // The conditions are checked before the checker that holds them, so that its
                // verdict rests on the level just set and not on the last round.
                func.Checker.CheckerList.ForEach(condition => condition.Check());
                func.Checker.Check();
            }
            // Proves that the round tests something: even at level 50 a function with a higher
            // target must still be locked.
            Assert.Contains(Client.FuncMgr.All, func => func.TargetPlayerLevel > level && !func.Unlocked);
            var announced = Client.FuncMgr.All.Where(func => func is { IsNortify: true, Unlocked: false, TargetPlayerLevel: > 0 });
            // The function announced next must have the lowest target among those that are
            // announced and locked. Ties are fine, since levels are compared and not functions.
            Assert.Equal(announced.Min(func => func.TargetPlayerLevel), Client.FuncMgr.GetNextLevelUnlockFunc()!.TargetPlayerLevel);
            var ways = Client.Task.GetDisplayTask(TaskMode.DailyTask).Concat(Client.Task.GetDisplayTask(TaskMode.AchieveTask))
                .Select(task => (task.Data.Name, task.Data.GotoViewName, task.Data.GotoViewArgs))
                .Concat(Client.Guide.GuideList.Select(guide => (guide.Name, guide.GotoViewName, guide.GotoViewArgs)));
            locked.AddRange(
                from way in ways
                let closed = GoToTable.LockOf(way.GotoViewName, way.GotoViewArgs)
                where closed != null
                select $"{way.Name} leads to {closed.FuncName} at level {level}");
        }
        Assert.Empty(locked);
    }

    [Fact]
    public void Story_steps_tell_the_level_that_they_wait_for()
    {
        List<string> untold = [];
        // The highest level that an earlier step has already waited for. With targets 5, 5 and 8
        // in story order, the first and third steps are examined and the second is skipped,
        // because the player has reached level 5 by then.
        var reached = 0;
        foreach (var step in Client.MainTask.GetAllMainTaskData())
        {
            var goal = TaskChecker.CreateChecker(step.GoalType, step.GoalParam, step.GoalNum, null);
            // A goal without a function of its own falls back to the function that opens the same
            // screen with the same arguments.
            var func = goal.Func ?? Client.FuncMgr.All.FirstOrDefault(func => func.GotoViewName == step.TaskType && func.GotoViewArgs == step.TaskParam);
            if (func == null || func.TargetPlayerLevel <= reached)
                continue;
            reached = func.TargetPlayerLevel;
            // Split keeps the text before the first '时', or the whole description if there is
            // none.
            if (!step.Description.Contains(func.Description.Split('时')[0]))
                untold.Add($"{step.ID} {step.Name}: {func.Description}");
        }
        Assert.Empty(untold);
    }

    /// <summary>They share one count, so each would get the others' events too.</summary>
    [Fact]
    public void Tasks_that_count_the_same_wait_for_one_another()
    {
        // Within a group, a task is a first one if its required task is not in that group. A chain
        // A, B, C has the single first task A and passes; two separate chains have two and are
        // reported by name.
        var loose =
            from task in Client.Task
            where task.TaskChecker is CountingChecker
            group task.Data by (task.Data.TaskMode, task.Data.TaskType, task.Data.TaskParam) into same
            let first = same.Where(task => !same.Any(other => other.ID == task.RequireTaskID)).Select(task => task.Name).ToList()
            where first.Count > 1
            select string.Join(", ", first);
        Assert.Empty(loose);
    }

    [Fact]
    public void Buttons_that_are_grey_while_locked_name_a_function()
    {
        var names = Directory.EnumerateFiles(Path.Combine(Repository.Root, "content", "UI"), "*.xml", SearchOption.AllDirectories)
            .SelectMany(file => Regex.Matches(File.ReadAllText(file), "<GreyWhileLocked Func=\"(.*?)\""))
            .Select(match => match.Groups[1].Value);
        Assert.DoesNotContain(names, name => Client.FuncMgr.GetFunc(name) == null);
    }

    [Fact]
    public void The_shop_where_altars_send_players_without_tickets_always_sells_them()
    {
        var shop = Client.Shop.GetShop(ShopType.Normal)!;
        for (var stock = 0; stock < 4; stock++)
        {
            // The refresh is answered by Serve, so the stock must not be read before that. Four
            // rounds are tried because one stock with tickets would not show that the next has
            // them too.
            shop.RefreshShopItem(null);
            Serve();
            Assert.Contains(shop.OnSaleItems!, slot => slot.Data.Item == Client.Altar[3]!.Data.Currency);
        }
    }
}
