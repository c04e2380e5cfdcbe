/*
 * Checks that level and total experience stay consistent in LevelModel, whatever is set or added.
 * Ladder supplies the table of experience, and State reads a model as level, total, progress
 * within the level, size of the level and whether it is full. Each change in the table is applied
 * to a fresh model at level 2 with 20 experience.
 */
using GameClient;

namespace Tests;

public class LevelModelTests
{
    /// <summary>Levels 1 to 6, complete at 10, 30, 60, 100, 150 and, unless the ladder is open, 210.</summary>
    sealed class Ladder(int level, int exp, bool open = false) : LevelModel(level, exp)
    {
        /// <summary>
        /// Gives the total at which a level is complete, such as 3 * 4 * 5 = 60 for level 3. An
        /// open ladder answers 0 for the top level.
        /// </summary>
        public override int GetExpByLevel(int level) => level == MaxLevel && open ? 0 : level * (level + 1) * 5;
        public override int MaxLevel => 6;
    }

    static (int Level, int Exp, int Now, int Max, bool Full) State(LevelModel model) =>
        (model.Level, model.Exp, model.NowLevelExp, model.NowLevelMaxExp, model.IsMaxExp);

    /// <summary>
    /// Level 5 runs from 100 to 150, so setting 999 there is cut to 150 and 3 is raised to 100.
    /// Reaching a limit exactly moves up: 60 is the start of level 4, while 59 is still level 3. On
    /// an open ladder the total stays at 150, the start of level 6.
    /// </summary>
    public static TheoryData<Action<LevelModel>, bool, (int, int, int, int, bool)> Changes => new()
    {
        { model => model.SetValue(5, 999), false, (5, 150, 50, 50, false) },
        { model => model.SetValue(5, 3), false, (5, 100, 0, 50, false) },
        { model => model.SetValue(new Ladder(3, 40)), false, (3, 40, 10, 30, false) },
        { model => model.SetValue(6, 999), false, (6, 210, 60, 60, true) },
        { model => model.SetValue(6, 999), true, (6, 150, 0, 0, true) },
        { model => model.SetLevel(1), false, (1, 0, 0, 10, false) },
        { model => model.SetLevel(4), false, (4, 60, 0, 40, false) },
        { model => model.SetExp(60), false, (4, 60, 0, 40, false) },
        { model => model.SetExp(59), false, (3, 59, 29, 30, false) },
        { model => model.SetExp(9999), false, (6, 210, 60, 60, true) },
        { model => model.SetExp(9999), true, (6, 150, 0, 0, true) },
        { model => model.AddExp(-5), false, (2, 15, 5, 20, false) },
        { model => model.AddExp(10), false, (3, 30, 0, 30, false) },
        { model => model.AddExp(190), false, (6, 210, 60, 60, true) },
        { model => model.AddExp(9999), false, (6, 210, 60, 60, true) },
        { model => model.AddExp(9999), true, (6, 150, 0, 0, true) },
    };

    [Theory, MemberData(nameof(Changes))]
    public void Experience_and_level_keep_together(Action<LevelModel> change, bool open, (int, int, int, int, bool) expected)
    {
        var model = new Ladder(2, 20, open);
        var told = new List<(int, int)>();
        model.OnLevelChange += (old, now) => told.Add((old, now));
        change(model);
        Assert.Equal(expected, State(model));
        // A jump over several levels is told once, from 2 to the final one, and a change within
        // level 2 not at all.
        Assert.Equal(model.Level == 2 ? [] : [(2, model.Level)], told);
    }

    [Fact]
    public void Adding_tells_the_levels_gained()
    {
        var model = new Ladder(2, 20);
        // 20 + 130 = 150 begins level 6, a gain of 4; later additions only fill the last level up
        // to 210.
        Assert.Equal((4, 0, 0), (model.AddExp(130), model.AddExp(100), model.AddExp(1)));
        Assert.Equal((6, 210), (model.Level, model.Exp));
    }

    [Fact]
    public void A_new_level_begins_at_its_floor()
    {
        Assert.Equal((4, 60, 0, 40, false), State(new Ladder(4, 5)));
        // The constructor raises a total below the level's start, as above, but does not cut one
        // beyond its end.
        Assert.Equal((1, 999, 999, 10, false), State(new Ladder(1, 999)));
        Assert.Equal(new ExpState(4, 70, 10, 40), new Ladder(4, 70).DumpState());
        Assert.Equal("12", new Ladder(12, 0).ToString());
        Assert.Equal((3, 0), ((int)new Ladder(3, 0), (int)(LevelModel?)null));
    }
}
