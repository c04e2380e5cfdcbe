/*
 * Runs the monthly sign-in: a reward for each day, a second copy for VIPs, remedies for missed
 * days and chests for the number of days signed. SignIn and RemedySignIn both mark a day through
 * Sign, which feeds the count that GetSignInReward checks. The month's state lies in the notes
 * under its year and month, while the flags in Me.Today hold what was done today. When a new month
 * begins, OnNewDay moves earned but unopened chests to Me.Forgotten.
 */
using Server.Game;

namespace Server.Modules;

sealed class SignInModule : Module
{
    const string Normal = "SignIn_Normal";
    const string Vip = "SignIn_VIP";
    const string Remedy = "SignIn_Remedy";

    Round Table => World.Schedule.Of("SignIn", Me).First();

    DateTime Date => Me.Day.Date;

    static int DaysIn(DateTime month) => DateTime.DaysInMonth(month.Year, month.Month);
    internal long Total => Me.Notes["SignInTotal"].Long();
    JsonObject Signed => Month.Object("Days");

    /// <summary>The player's signed days, remedies and opened chests, which start empty each month.</summary>
    JsonObject Month => MonthOf(Date);

    /// <summary>
    /// Takes the date as a parameter because OnNewDay needs the month of the last visit, not the
    /// current one.
    /// </summary>
    JsonObject MonthOf(DateTime date) => Me.Notes.Period("SignIn", "Month", $"{date:yyyy-MM}");

    /// <summary>A month's chests can't be opened any more when the next has begun.</summary>
    protected internal override void OnNewDay()
    {
        var last = Me.DayOf(Me.LastCame).Date;
        if ((last.Year, last.Month) == (Date.Year, Date.Month))
            return;
        var month = MonthOf(last);
        // TryAdd comes last, so only earned chests are marked, and it refuses those already
        // opened. With 20 days signed, an unopened chest for 15 is handed over and one for 25 is
        // not.
        Me.Forgotten.AddRange(Table.File.List("Chests").Where(chest => NeedDays(chest, last) is var days
            && month.Object("Days").Count >= days && month.Object("Chests").TryAdd(days.Key(), true)).SelectMany(chest => Pair.List(chest!["Reward"])));
    }

    /// <summary>The month's table, when the client holds another one.</summary>
    public object?[] GetData(int version, int year, int month)
    {
        if (version == Table.Version && year == Date.Year && month == Date.Month)
            return [];
        var days = Enumerable.Range(1, DaysIn(Date)).Select(day => (Number: day, Json: Day(day))).Select(day => new[]
        {
            day.Number, Reward(day.Json).Item, Reward(day.Json).Amount, day.Json["VIP"].Int(), RemedyCost(day.Number),
        });
        var chests = Table.File.List("Chests").Select(chest => new object?[] { NeedDays(chest, Date), chest!["Sprite"], chest["Reward"] });
        return [new { Date.Year, Date.Month, Table.Version, List = days, Reward = chests }];
    }

    public object?[] RefreshSignIn() =>
    [
        Date.Month,
        Signed.Count,
        Total,
        Month["Remedies"].Int(),
        Me.Today[Normal].Is(),
        Me.Today[Vip].Is(),
        Me.Today[Remedy].Is(),
        Signed,
        Month.Object("Chests"),
    ];

    /// <summary>Gives what is still open today: the day's reward, its VIP copy, or both.</summary>
    public object?[] SignIn()
    {
        var day = Day(Date.Day);
        // Worked out apart from the normal reward, so a player whose VIP level rises after signing
        // can come back the same day for the copy alone.
        var takesVip = IsDoubled(day) && !Me.Today[Vip].Is();
        if (Me.Today[Normal].Is() && !takesVip)
            Fail(ActivityCode.Signed);
        if (!Me.Today[Normal].Is())
            Sign(Date.Day);
        if (takesVip)
            Give([Reward(day)]);
        Me.Today[Normal] = true;
        Me.Today[Vip] = takesVip;
        return [Signed.Count, Total, true, takesVip, Changes()];
    }

    public object?[] RemedySignIn(int month, int day)
    {
        // Remedies go in order: on the 5th with 1, 2 and 4 signed, only 3 is accepted. With no gap
        // this is 0, which the check for day < 1 refuses.
        var firstMissed = Enumerable.Range(1, Date.Day - 1).FirstOrDefault(earlier => !Signed.ContainsKey(earlier.Key()));
        if (month != Date.Month || day < 1 || day != firstMissed || !Me.Today[Normal].Is() || Me.Today[Remedy].Is())
            Fail(ActivityCode.NoRemedy);
        // Count raises the number and returns the new one, so a limit of 2 lets the second remedy
        // through and stops the third.
        if (Month.Count("Remedies") > Me.Vip.Int("RemedyCount"))
            Fail(Code.AtLimit);
        Me.Today[Remedy] = true;
        if (RemedyCost(day) > 0)
            Pay(ItemKind.Gem, RemedyCost(day));
        // Read after the payment and before the reward. The gems have their own place in the
        // reply, so their change is dropped and Changes() tells only what Sign and the VIP copy
        // give.
        var gems = Amount(ItemKind.Gem);
        DropChanges();
        Sign(day);
        if (IsDoubled(Day(day)))
            Give([Reward(Day(day))]);
        return [Signed.Count, Total, Month["Remedies"].Int(), gems, Changes()];
    }

    public object?[] GetSignInReward(int needDay)
    {
        var chest = Table.File.List("Chests").FirstOrDefault(chest => NeedDays(chest, Date) == needDay);
        if (chest is null || Signed.Count < needDay)
            Fail(Code.NotYet);
        TakeOnce(Month.Object("Chests"), needDay.Key());
        Give([.. chest["Reward"]!.AsArray().Select(pair => new Pair(pair))]);
        return [Changes()];
    }

    /// <summary>"grown" has signed every day of this month except yesterday and today.</summary>
    protected internal override void OnGrown()
    {
        // On the 10th this signs days 1 to 8; on the 1st or 2nd it signs none.
        for (var day = 1; day < Date.Day - 1; day++)
            Signed[day.Key()] = true;
        Me.Notes["SignInTotal"] = Signed.Count;
    }

    void Sign(int day)
    {
        Signed[day.Key()] = true;
        Me.Notes.Count("SignInTotal");
        Give([Reward(Day(day))]);
    }

    JsonNode Day(int day) => Table.File["Days"]![day - 1]!;
    static Pair Reward(JsonNode day) => new(day["Reward"]);
    int RemedyCost(int day) => day <= Table.File["FreeRemedyDays"].Int() ? 0 : Table.File["RemedyCost"].Int();
    /// <summary>
    /// A chest can't ask for more days than the month has: one for 31 needs 30 in April. The result
    /// is also the chest's key, so it must be worked out for the right month.
    /// </summary>
    static int NeedDays(JsonNode? chest, DateTime month) => Math.Min(chest!["Days"].Int(), DaysIn(month));
    bool IsDoubled(JsonNode day) => day["VIP"].Int() is > 0 and var level && Me.VipLevel >= level;
}
