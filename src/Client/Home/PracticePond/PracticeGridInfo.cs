/*
 * Tracks one place of a pond: locked, free, or taken by a hero from a start time for a duration.
 * InitInfo loads it from a record; PutInHero, PutOutHero and Unlock change it only in their reply
 * handlers, so nothing is altered ahead of the server's answer. Seat keeps the hero's isPractic
 * flag in step with the grid. The other properties are worked out from these fields and the clock
 * at each read.
 */
namespace GameClient;

/// <summary>A place for one hero in the pond. In a friend's pond it holds no hero, because the client knows only the player's.</summary>
public class PracticeGridInfo
{
    /// <summary>Null in a friend's pond.</summary>
    public readonly NotifyMark? NotifyMark;
    public readonly PracticeGridData GridData;
    public readonly PracticePondInfo pondInfo;

    public PracticeGridInfo(PracticeGridData row, PracticePondInfo pond)
    {
        GridData = row;
        pondInfo = pond;
        IsUnlock = row.DefaultOpen;
        // Only the player's own grids get a mark, which makes CheckNotify do nothing in a friend's
        // pond.
        if (pond.IsMy)
            NotifyMark = NotifyMark.Below(Client.Home.PracticePondNotify);
    }

    /// <summary>
    /// In seconds, like PracticeItem.Time, from which PutInHero takes it.
    /// </summary>
    public long Duration { get; private set; }
    public HeroInfo? HeroInfo { get; private set; }
    public long StartTime { get; private set; }
    public bool IsUnlock { get; private set; }

    public int ID => GridData.ID;
    /// <summary>
    /// A start of 0 means that no training runs. A start of 1000 and a duration of 3600 give 4600,
    /// so at time 2000 LeftPracticTime is 2600.
    /// </summary>
    public long FinishTime => StartTime == 0 ? 0 : StartTime + Duration;
    public long LeftPracticTime => Math.Max(0, FinishTime - Client.System.NowTimeStamp);
    public bool IsHaveHero => StartTime != 0 && HeroInfo != null;
    public bool IsCanPut => IsUnlock && HeroInfo == null;
    public bool IsCanUnlock => !IsUnlock && GridData.OpenCost.IsHeld;
    /// <summary>
    /// Also true for an empty grid, whose FinishTime is 0, so test for a hero as well, as IsNotify
    /// does.
    /// </summary>
    public bool IsFinish => Client.System.NowTimeStamp >= FinishTime;
    public bool IsNotify => IsCanPut || IsCanUnlock || HeroInfo != null && IsFinish;

    public void InitInfo(JObject record)
    {
        // Seats a hero but does not empty the grid when the record names none; PutOutHero is where
        // a hero leaves.
        if (pondInfo.IsMy && Client.Me.GetMyHero(record["HeroID"].OptInt(0)) is { } hero)
            Seat(hero, record["StartTime"].OptLong(0), record["Duration"].OptLong(0));
        IsUnlock = record["Unlock"].OptBool(false);
    }

    /// <summary>A pond that is not built yet has nothing to do in it.</summary>
    public void CheckNotify() => NotifyMark?.ChangeNotify(pondInfo.Level > 0 && IsNotify);

    /// <summary>
    /// Keeps the start from lying in the future after the clock is set back: a start of 1000
    /// becomes 900 when the time is 900. The 0 of an empty grid stays 0.
    /// </summary>
    internal void FollowClock() => StartTime = Math.Min(StartTime, Client.System.NowTimeStamp);

    void Seat(HeroInfo hero, long startTime, long duration)
    {
        HeroInfo = hero;
        hero.isPractic = true;
        StartTime = startTime;
        Duration = duration;
    }

    public void PutInHero(int heroID, PracticeItem data, Action<bool>? onDone)
    {
        // A refused call returns without onDone, so a caller cannot wait for it; PutOutHero and
        // Unlock do the same.
        if (!IsCanPut)
            return;
        Client.DataPack.Request("Home", "PutInHero", [ID, heroID, data.ID], reply =>
        {
            // The start time is the server's, while the duration comes from the chosen table row.
            Seat(Client.Me.GetMyHero(heroID)!, reply[0].AsLong(), data.Time);
            Client.Bag.ApplyItemAmount(reply[1].GetArray(), null);
        }, onDone);
    }

    public void PutOutHero(Action<bool>? onDone)
    {
        if (!IsHaveHero)
            return;
        var hero = HeroInfo!;
        Client.DataPack.Request("Home", "TakeOutHero", [ID, hero.Data.ID], reply =>
        {
            // Changes the hero's level object in place, so a caller who wants the old values must
            // copy them before the call.
            hero.Level.SetValue(reply[1].AsInt(), reply[2].AsInt());
            // Makes the hero available again to PracticePondItem.BtnAdd, which leaves out heroes
            // with this flag.
            hero.isPractic = false;
            HeroInfo = null;
            StartTime = Duration = 0;
        }, onDone);
    }

    public void Unlock(Action<bool>? onDone)
    {
        if (!IsCanUnlock)
            return;
        Client.DataPack.Request("Home", "UnlockPracticGrid", [ID], reply =>
        {
            Client.Bag.ApplyItemAmount(reply[0].GetArray(), null);
            IsUnlock = true;
        }, onDone);
    }
}
