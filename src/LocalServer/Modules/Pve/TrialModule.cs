/*
 * Runs the trial stages, whose boxes of items open as waves are beaten. Start takes a play, rolls
 * the boxes into the stage's saved state and notes the stage as running; GetReward and End work
 * only on that stage. End closes the run, pays the boxes still due and records a victory, which
 * unlocks the next stage of the chapter and Sweep. Sweep pays freshly rolled boxes for gems
 * without a fight, and takes its plays through the same checks as Start.
 */
using Server.Game;

namespace Server.Modules;

sealed class TrialModule : Module
{
    JsonObject Trials => Me.State.Object("Trial");
    JsonObject Notes => Me.Notes.Object("Trial");

    /// <summary>
    /// Goes through Stage, so an unknown number is refused before it can become a key in the saved
    /// state.
    /// </summary>
    JsonObject StateOf(int stage) => Trials.Object("Info").Object(Stage(stage).Key);
    Row Stage(int stage) => Tables["Trial"].Find(stage) ?? throw new Refusal(Code.BadRequest, $"no trial {stage}");
    Row ChapterOf(Row stage) => Tables["TrialChapter"].Find(stage.Int("ChapterID"))!;

    protected internal override void OnGrown()
    {
        foreach (var stage in Tables["Trial"].Where(row => row.Int("ChapterID") <= 5 && row.Int("EnterLevel") <= Me.Level))
            StateOf(stage.ID)["IsWin"] = true;
    }

    protected internal override void OnHeroGone(int hero) => TakeOut(Trials["Team"], hero);

    public void SetTeam(int?[] team) => Trials["Team"] = Team(team);

    public object?[] Refresh(int stage) => [StateOf(stage)];

    /// <summary>Takes one play and fills the boxes anew.</summary>
    public object?[] Start(int stage)
    {
        var row = Stage(stage);
        TakePlays(row, 1);
        CheckTeam(ChapterOf(row).Int("HeroType"));
        // Only one stage runs at a time. Starting another replaces it, and the boxes left in the
        // first can no longer be claimed.
        Notes["Running"] = stage;
        var state = StateOf(stage);
        // IsWin is left as it is, so a lost replay does not take back an earlier victory.
        state["GotReward"] = 0;
        // The contents are fixed here and only read later, so opening a box cannot change what it
        // holds.
        state["Boxs"] = new JsonArray([.. BoxesOf(row).Select(box => new JsonObject
        {
            ["WaveCount"] = box["WaveCount"].Int(),
            ["Opended"] = false,
            ["Items"] = new JsonArray([.. Roll(box).Select(found => new JsonArray(found.Item, found.Amount))]),
        })]);
        return [state];
    }

    /// <summary>
    /// The plays are counted last, after the checks of lock, level and day.
    /// </summary>
    void TakePlays(Row stage, int times)
    {
        var chapter = ChapterOf(stage);
        // Looks within the chapter only, so its first stage finds none before it and is never
        // locked.
        var before = Tables["Trial"].FirstOrDefault(row => row.Int("ChapterID") == chapter.ID && row.Int("IndexInChapter") == stage.Int("IndexInChapter") - 1);
        if (before is not null && !StateOf(before.ID)["IsWin"].Is())
            Fail(TrialCode.Locked);
        if (Me.Level < Math.Max(stage.Int("EnterLevel"), chapter.Int("RequireLevel")))
            Fail(TrialCode.LowLevel);
        // The days are compared as whole entries: "1|3|5" opens the chapter on the weekdays with
        // the keys 1, 3 and 5.
        if (!chapter.Text("OpenDay").Split('|').Contains(Me.Day.Weekday.Key()))
            Fail(TrialCode.NotToday);
        var limit = chapter.Int("PlayLimit") + Me.Vip.Int("Trial_Enter");
        // A limit below 1 means no limit, yet the plays are still counted. With a limit of 3 and 2
        // plays taken, a sweep of 2 makes 4 and is refused.
        if (Me.Today.Count($"Trial_{chapter.ID}_Played", times) > limit && limit >= 1)
            Fail(TrialCode.NoPlays);
    }

    void CheckTeam(int heroType)
    {
        const int copiesPerKind = 1000;
        // A hero's id carries its kind in the thousands: 12034 / 1000 gives kind 12.
        var kinds = Trials.List("Team").Where(hero => hero is not null).Select(hero => Tables["HeroData"].Find(hero.Int() / copiesPerKind)!).ToList();
        // HeroType is a set of bits, and each hero must have all the bits asked for: for 4, a kind
        // with 6 fits and one with 3 does not. A type of 0 admits every kind, but an empty team is
        // refused.
        if (kinds.Count == 0 || kinds.Exists(kind => (kind.Int("HeroType") & heroType) != heroType))
            Fail(TrialCode.BadTeam);
    }

    static IEnumerable<JsonObject> BoxesOf(Row stage) => JsonNode.Parse(stage.Text("Rewards"))!.AsArray().OfType<JsonObject>();

    /// <summary>
    /// The upper bound of Next is exclusive, hence the + 1. A range of 0 to 2 yields 0, 1 or 2, and
    /// a 0 drops the item from the box.
    /// </summary>
    List<Pair> Roll(JsonObject box) =>
    [
        .. box.List("Rewards").OfType<JsonObject>()
            .Select(reward => new Pair(reward["ID"].Int(), Chance.Next(reward["Min"].Int(), reward["Max"].Int() + 1)))
            .Where(found => found.Amount > 0),
    ];

    public object?[] GetReward(int stage, int index, int wave)
    {
        var state = Running(stage);
        // During the fight a box opens as soon as its own wave is reported.
        if (index < 0 || state["Boxs"].At(index) is not JsonObject box || box["WaveCount"].Int() > wave)
            throw new Refusal(TrialCode.BoxClosed);
        return [state, GiveMerged(Open(state, box)), Changes()];
    }

    /// <summary>
    /// Pays the closed boxes of the waves that were beaten. The client reports only the wave that it has reached, so reaching the
    /// last one counts as the victory.
    /// </summary>
    public object?[] End(int stage, int wave)
    {
        var state = Running(stage);
        // Removed at once, so a second End for the same run is refused. The team goes too, and
        // must be set again before the next Start.
        Notes.Remove("Running");
        Trials["Team"] = new JsonArray();
        var boxes = state.List("Boxs").OfType<JsonObject>().ToList();
        var isWin = boxes.TrueForAll(box => box["WaveCount"].Int() <= wave);
        if (isWin)
            state["IsWin"] = true;
        // In a fight not won, the wave reached is not yet beaten. With boxes at waves 3, 6 and 9,
        // wave 6 pays only the first, while wave 9 is the victory and pays all three unless
        // already opened.
        var earned = boxes.FindAll(box => !box["Opended"].Is() && (isWin || box["WaveCount"].Int() < wave));
        // The query is lazy: the boxes are opened while GiveMerged walks through it, which happens
        // before Changes is read.
        return [state, GiveMerged(earned.SelectMany(box => Open(state, box))), Changes()];
    }

    JsonObject Running(int stage)
    {
        if (Notes["Running"].Int() != stage)
            Fail(TrialCode.NoFight);
        return StateOf(stage);
    }

    static IEnumerable<Pair> Open(JsonObject state, JsonObject box)
    {
        TakeOnce(box, "Opended");
        state.Count("GotReward");
        return box.List("Items").Select(pair => new Pair(pair));
    }

    public object?[] Sweep(int stage, int times)
    {
        // A negative number would lower the day's count and make the price negative.
        if (times < 1)
            Fail(Code.BadRequest);
        if (!StateOf(stage)["IsWin"].Is())
            Fail(TrialCode.NotWon);
        var row = Stage(stage);
        TakePlays(row, times);
        Pay(ItemKind.Gem, times * Tables.Misc("Trial.GemSweepCost"));
        DropChanges(); // The gems have a place of their own in the answer.
        // Each sweep rolls every box anew. The boxes stored by the last Start are not touched.
        var found = Enumerable.Range(0, times).SelectMany(_ => BoxesOf(row)).SelectMany(Roll);
        return [StateOf(stage), GiveMerged(found), Changes(), Amount(ItemKind.Gem)];
    }

    /// <summary>
    /// Adds up equal items so that each is given once: 2 of item 5, 1 of item 7 and 3 of item 5
    /// become 5 and 1.
    /// </summary>
    IReadOnlyCollection<Pair> GiveMerged(IEnumerable<Pair> found) =>
        Give([.. found.GroupBy(pair => pair.Item, (item, pairs) => new Pair(item, pairs.Sum(pair => pair.Amount)))]);
}
