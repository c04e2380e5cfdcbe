using Server.Game;

namespace Server.Modules;

/// <summary>Draws from the pools of the table AltarItem. Every tenth draw has a guarantee, and every sixtieth a better one.</summary>
sealed class AltarModule : Module
{
    const int DrawsPerGuarantee = 10;
    const int DrawsPerLegend = 60;
    const int LegendGrade = 5;

    /// <summary>The first ten-draw of an altar, for which players save up, brings a new hero of at least this grade.</summary>
    const int FirstTenGrade = 4;
    const int HundredAltar = 1;

    /// <summary>The story counts on the first free draw of this altar bringing this hero.</summary>
    const int StoryAltar = 2;
    const int StoryHero = 8012;

    /// <param name="HeroPercent">The chance of a hero of grade 2, 3 and so on. The other draws bring soul stones and materials.</param>
    /// <param name="GuaranteedGrade">The lowest hero of a tenth draw. With null that draw brings soul stones.</param>
    sealed record Odds(double[] HeroPercent, int? GuaranteedGrade);

    static readonly Dictionary<int, Odds> OddsOf = new()
    {
        [1] = new([2, .5], null),
        [2] = new([6, 4, 1.5, .4, .1], 2),
        [3] = new([0, 12, 8, 2, .5], 4),
    };

    JsonObject Notes => Me.Notes.Object("Altar");

    protected internal override void OnGrown()
    {
        Give(Tables["Altar"][^1].Int("CurrencyID"), 23);
        Notes[$"{StoryAltar}_Calls"] = 6;
    }

    public object?[] GetFreeState(int altar) =>
    [
        Notes[$"{altar}_LastFree"].Long(),
        Me.Today[$"Altar_{altar}_FreeCall"].Int(),
        Notes[$"{altar}_Calls"].Int(),
        false,
        false,
    ];

    public object?[] FreeCall(int altar)
    {
        var row = Altar(altar);
        var last = Notes[$"{altar}_LastFree"].Long();
        var today = Me.Today.Count($"Altar_{altar}_FreeCall");
        var hasOneLeft = row.Int("FreeLimit") > 0 ? today <= row.Int("FreeLimit") : row.Int("FreeCD") > 0;
        if (!hasOneLeft || Now - last < row.Int("FreeCD") || HasHundredDraw(altar))
            Fail(BagCode.NoFreeDraw);
        Notes[$"{altar}_LastFree"] = Now;

        var prize = DrawSingle(altar);
        if (altar == StoryAltar && last == 0)
            prize = new(StoryHero, 1);
        Give([prize]);
        return [Now, today, prize, Changes(), Notes[$"{altar}_Calls"].Int()];
    }

    public object?[] Call_1(int altar)
    {
        var currency = PayFor(altar, 1);
        var prize = DrawSingle(altar);
        Give([prize]);
        return [currency, prize, Changes(), Notes[$"{altar}_Calls"].Int(), Amount(ItemKind.Score)];
    }

    public object?[] Call_10(int altar) => DrawMany(altar, 10);

    public object?[] Call_100(int altar)
    {
        if (!HasHundredDraw(altar))
            Fail(Code.NotYet);
        return DrawMany(altar, 100);
    }

    bool HasHundredDraw(int altar) => altar == HundredAltar && Me.Level >= Tables.Misc("Altar.HundredRequireLevel");

    Row Altar(int altar)
    {
        var row = Tables["Altar"].Find(altar);
        if (row == null)
            Fail(Code.BadRequest);
        var unlock = Tables["SystemFunc"].Find($"Altar.{altar}")!;
        if (unlock.Text("RequireType_1") == "PlayerLevel" && Me.Level < unlock.Int("RequireGoal_1"))
            Fail(Code.NotYet);
        return row;
    }

    /// <summary>Takes the price and returns what is left of the currency, in the form of the reply.</summary>
    object PayFor(int altar, int draws)
    {
        var row = Altar(altar);
        var currency = row.Int("CurrencyID");
        Pay(currency, row.Int($"Call_{draws}_Cost"));
        return currency == Tables.ItemOf(ItemKind.Gold) ? Me.Gold.Now : Amount(currency);
    }

    Pair DrawSingle(int altar)
    {
        var calls = (Notes[$"{altar}_Calls"].Int() + 1) % DrawsPerGuarantee;
        Notes[$"{altar}_Calls"] = calls;
        return Draw(altar, isGuaranteed: calls == 0);
    }

    object?[] DrawMany(int altar, int draws)
    {
        var currency = PayFor(altar, draws);
        var isFirst = Notes.Count($"{altar}_Tens") == 1;
        var prizes = Enumerable.Range(1, draws).Select(number => Draw(altar, number % DrawsPerGuarantee == 0, isFirst)).ToArray();
        Chance.Shuffle(prizes);
        return [currency, Give(prizes), Changes(), Amount(ItemKind.Score)];
    }

    Pair Draw(int altar, bool isGuaranteed, bool isFirstTen = false)
    {
        var odds = OddsOf[altar];
        var isLegend = Notes.Count($"{altar}_Draws") % DrawsPerLegend == 0 && odds.GuaranteedGrade != null;
        var lowest = isLegend ? LegendGrade : isGuaranteed ? odds.GuaranteedGrade : null;
        var isWelcome = isFirstTen && lowest != null;
        if (isWelcome)
            lowest = Math.Max(lowest!.Value, FirstTenGrade);
        if (isGuaranteed && lowest == null)
            return Pick(altar, item => Is(item, ItemKind.SoulStone));
        if (RollHeroGrade(odds, lowest) is not { } grade)
            return Pick(altar, item => !Is(item, ItemKind.Hero));
        var hero = isWelcome && PrizesOf(altar, IsNew).Count > 0 ? Pick(altar, IsNew) : Pick(altar, IsDrawn);
        if (grade >= LegendGrade)
            Announce($"在历练坛请来了 <color=#FFD98A>{Tables["Item"].Find(hero.Item)!.Text("Name")}</color>，满城灯火！");
        return hero;

        bool IsDrawn(Row item) => Is(item, ItemKind.Hero) && item.Int("Grade") == grade;
        bool IsNew(Row item) => IsDrawn(item) && Me.State.Object("Hero").All(hero => Heroes.KindOf(int.Parse(hero.Key)) != item.Int("ItemParam"));
    }

    /// <summary>Returns the grade of the hero drawn, or null for none. With a lowest grade, the grades from there on share all chances.</summary>
    int? RollHeroGrade(Odds odds, int? lowest)
    {
        var grades = odds.HeroPercent.Select((percent, i) => (Grade: i + 2, Percent: percent)).Where(chance => chance.Grade >= (lowest ?? 0)).ToList();
        var roll = Chance.NextDouble() * (lowest == null ? 100 : grades.Sum(chance => chance.Percent));
        foreach (var (grade, percent) in grades)
            if ((roll -= percent) < 0)
                return grade;
        return lowest;
    }

    Pair Pick(int altar, Func<Row, bool> fits)
    {
        var pool = PrizesOf(altar, fits);
        var prize = pool[Chance.Next(pool.Count)];
        return new(prize.Int("ItemID"), prize.Int("ItemAmount"));
    }

    List<Row> PrizesOf(int altar, Func<Row, bool> fits) =>
        Tables["AltarItem"].Where(row => row.Int("AltarID") == altar && fits(Tables["Item"].Find(row.Int("ItemID"))!)).ToList();

    static bool Is(Row item, ItemKind kind) => item.Int("ItemType") == (int)kind;
}
