/*
 * Reads a month's days and chests from JSON into two sorted tables, and writes them back with
 * ToJson. The constructor and ToJson use the same keys, so a change to one needs the same change
 * in the other.
 */
namespace GameClient;

/// <summary>One month's sign-in table.</summary>
public sealed class SignInList
{
    public readonly int Year;
    public readonly int Month;
    public readonly int Version;
    public readonly SortedList<int, SignInData> List = [];
    public readonly SortedList<int, SignInRewardData> RewardList = [];

    public SignInList(JObject json)
    {
        Year = json["Year"].AsInt();
        Month = json["Month"].AsInt();
        Version = json["Version"].AsInt();
        // Keyed by the day's number; Add throws if a day occurs twice. The chests below follow the
        // same rule with NeedDay.
        foreach (var day in json["List"].AsArray().ToList(day => new SignInData(day.AsArray())))
            List.Add(day.Day, day);
        foreach (var chest in json["Reward"].AsArray().ToList(chest => new SignInRewardData(chest.AsArray())))
            RewardList.Add(chest.NeedDay, chest);
    }

    public JObject ToJson() => new()
    {
        ["Year"] = Year,
        ["Month"] = Month,
        ["Version"] = Version,
        ["List"] = JArray.From(List.Values, day => day.ToJson()),
        ["Reward"] = JArray.From(RewardList.Values, chest => chest.ToJson()),
    };
}
