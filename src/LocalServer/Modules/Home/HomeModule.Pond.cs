/*
 * Lets heroes practise in the pond's grids for a paid number of hours and then collect experience.
 * A grid has an entry in Grids once it is open, and HeroID 0 in it means that nobody sits there.
 * PutInHero fills the seat, TakeOutHero empties it after the full time, and KeepsHero reports a
 * seated hero as busy.
 */
using Server.Game;

namespace Server.Modules;

sealed partial class HomeModule
{
    /// <summary>
    /// Looks at the state directly, since the property Home would refuse a player who has none.
    /// </summary>
    protected internal override Enum? KeepsHero(int hero) =>
        Me.State["Home"] is JsonObject home && Grids(home).Any(seat => seat.Value!["HeroID"].Int() == hero) ? HeroCode.Practising : null;

    public object?[] UnlockPracticGrid(int grid)
    {
        if (Tables["PracticeGrid"].Find(grid) is not { } row || IsOpen(grid))
            throw new Refusal(Code.BadRequest);
        PayFor(row);
        Grids(Home)[row.Key] = Seat(0, 0, 0);
        return [Changes()];
    }

    public object?[] PutInHero(int grid, int hero, int way)
    {
        var training = Tables["PracticeItem"].Find(way) ?? throw new Refusal(Code.BadRequest);
        Me.Hero(hero);
        if (!IsOpen(grid) || Level("PracticePond") < training.Int("UnlockLevel"))
            Fail(HomeCode.Locked);
        if (Grids(Home)[grid.Key()]!["HeroID"].Int() != 0)
            Fail(HomeCode.Taken);
        if (KeepsHero(hero) is not null || Other<ImmortalModule>().IsAway(hero))
            Fail(HomeCode.HeroBusy);
        PayFor(training);
        // The table counts hours and the seat seconds: a Time of 8 is stored as 28800.
        Grids(Home)[grid.Key()] = Seat(hero, Now, training.Long("Time") * TimeSpan.SecondsPerHour);
        return [Now, Changes()];
    }

    /// <summary>[hero, level, experience].</summary>
    public object?[] TakeOutHero(int grid, int hero)
    {
        if (Grids(Home)[grid.Key()] is not { } seat || seat["HeroID"].Int() != hero)
            throw new Refusal(HomeCode.Empty);
        var duration = seat["Duration"].Long();
        if (Now < seat["StartTime"].Long() + duration)
            Fail(HomeCode.Waiting);
        var state = Me.Hero(hero);
        // Turns the seconds back into hours, 28800 into 8; with an AddExp of 100 that gives 800.
        // The pond's level at collection counts, not the one at the start.
        Heroes.AddExp(Tables, state, duration / TimeSpan.SecondsPerHour * LevelRow("PracticePond").Long("AddExp"), Me.Level);
        Grids(Home)[grid.Key()] = Seat(0, 0, 0);
        return [hero, state["Level"], state["Exp"]];
    }

    bool IsOpen(int grid) => Grids(Home)[grid.Key()]?["Unlock"].Is() == true;

    static JsonObject Grids(JsonObject home) => home.Object("PracticePond").Object("Grids");

    static JsonObject Seat(int hero, long since, long duration) =>
        new() { ["HeroID"] = hero, ["StartTime"] = since, ["Duration"] = duration, ["Unlock"] = true };
}
