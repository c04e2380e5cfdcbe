/*
 * Builds one day from its entry: it works out when the day begins, hangs the notify marks in a
 * chain from sub-activity to day to module, and makes an ActivityInfo from each task entry once
 * Describe has completed it. The carnival's own times, ID and version must be set before, because
 * they are read here.
 */
namespace GameClient;

/// <summary>One day of the carnival with its sub-activities, which run from this day until the carnival ends.</summary>
public sealed class CarnivalDayActivity
{
    readonly CarnivalActivity carnival;

    /// <summary>Counted from 1.</summary>
    public readonly int Day;
    public readonly string Name;
    public readonly NotifyMark NotifyMark = new();
    public readonly List<ActivityInfo> ActivityInfos = [];
    public readonly long StartTime;

    public CarnivalDayActivity(CarnivalActivity carnival, JObject json)
    {
        this.carnival = carnival;
        Day = json["ListID"].AsInt();
        Name = json["ListName"].OptString();
        // Day 1 begins with the calendar day on which the carnival starts, and day 3 two day
        // lengths later.
        StartTime = DateTimeExt.GetDayStart(carnival.StartTime) + (Day - 1L) * GameDay.Length;
        NotifyMark.SetParentNotify(Client.Carnival.NotifyMark);
        foreach (var entry in json["Task"].AsObject())
        {
            var activity = new ActivityInfo(Describe(entry.AsObject()), carnival.ID, Day);
            activity.NotifyMark.SetParentNotify(NotifyMark);
            ActivityInfos.Add(activity);
        }
    }

    public bool IsBegin => Client.System.NowTimeStamp > StartTime;

    /// <summary>
    /// A day that has begun is no longer shown once the carnival itself is not running.
    /// </summary>
    public bool CanShow() => IsBegin && carnival.IsBegin;

    /// <summary>Completes a sub-activity's entry to the description of an activity.</summary>
    JObject Describe(JObject entry)
    {
        // The given entry itself is changed and returned, not a copy.
        entry["StartTime"] = StartTime;
        entry["EndTime"] = carnival.EndTime;
        entry["ShowTimeBegin"] = carnival.ShowTimeBegin;
        entry["ShowTimeEnd"] = carnival.ShowTimeEnd;
        entry["Detail"] = "狂欢活动无描述";
        entry["Title"] = entry["Name"].AsString();
        entry["Type"] = (int)ActivityType.Carnival;
        entry["Version"] = carnival.Version;
        entry["Index"] = entry["ID"].AsInt();
        // Parsing the text gives Task a tree of its own, apart from TaskList.
        entry["Task"] = JObject.Parse(entry["TaskList"].AsObject().ToString());
        return entry;
    }
}
