using System.Collections;
using System.Reflection;
using System.Text.RegularExpressions;
using GameClient;
using ZorvPlugin.Data.Json;

namespace Tour;

/// <summary>
/// All that the client's modules hold, by its path: "ModPlayer.Me.myHeros[8001001].Rating.Rating". After a new sign-in the same must stand
/// there, or an answer has changed less than it should.
/// </summary>
static class Knowledge
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Seconds by which moments may differ that client and server each take from their own clock.</summary>
    const int ClockTolerance = 120;
    const long FirstMoment = 1_000_000_000;

    /// <summary>What differs by its nature.</summary>
    static readonly Regex excepted = new(string.Join('|',
        // The machinery of the program, what it remembers to be faster, and counts of today that a module keeps itself after the sign-in.
        @"^Mod(Timer|EventManager|DataPack|Network|Login|Script|Lua|Setting|Analytics)\b", @"\.LuaScript", @"\.parsedMisc", @"\.TaskChecker\.", @"\.([iI]nited|IsInitGuild|Revision)$",
        @"\.DailyValue\.((DailyTask\.Stat|MoneyTree)\.|Glory_Wins$)",
        // The last fight: its stage, its enemies, and what a team has given its heroes for it.
        @"^ModGame\b", @"Team(Info)?\.", @"\.(LevelData|WaveInfo)\.", @"\.(Combo|Fight|Hide)\w+", @"\.hasEffects$", @"\.Old\w*(Ranking|Score)$", @"\.(IsChallenging|IsFirstWin|GemGet)$", @"(\.skillList\[\d+\]|\.Data)\.EndTime$",
        // Other players go on, and are told anew whenever a screen shows them. So are the glory ladder, the world boss, whose level some tasks wait for,
        // and the devotion of the whole town, whose prizes come by letter.
        @"^ModChat\b", @"\.Guild\.", @"^ModMine\.MyMine\.", @"Ranking$", @"^ModLeaderboard\b", @"\.MallLuckyOne\.", @"\.NewMailCount$", @"^Mod(Glory|WorldBoss)\b", @"\btaskInfoList\[260\d\]", @"\bTaskList\[22\d\d\]\.State$", @"\.TotalBattlePower$",
        // What grows with time is stored as it was at some moment. A shop only asks whether new wares are due,
        // and the hero of an errand is on his way. A sign-in counts as the first minute online, which may complete the task that counts them.
        @"(\.Stamina|\.Gold|\.AdventureValue|^ModMoneyTree\.Info)\.", @"\.Me\.Level\.(restore\w+|Value)$", @"\bOnlineTime\b", @"(Progress(Percentage)?|\.BoxCount|\.toldValue)$", @"\.(arrival|Hook)Time$", @"\.shopList\[\d+\]\.lastTime$", @"\.CurTaskInfo\.enabled$",
        @"\.fullBoxMark$", @"\.rewardInfoList\[\d+\]\.NotifyMark$", @"\btaskInfoList\[1003\]",
        // The order in which the items of one answer have come, where items have been seen, recipes whose page has been opened, and today in the calendar.
        @"(^ModBag\.\w+(\[\d+\])?\.?|BreachMat\.)Index$", @"\.GetWayInfo\.", @"\.EquipBuilds\[", @"\.lastSignInDay$",
        // What the last tap has done, what the player doesn't want to be asked again until the next sign-in, and a quiz or a talk that a sign-out ends.
        @"\.(NowUpgrade|IsRemindAutoFight|IsInJudge|IsTalking)$"));

    public static Dictionary<string, string> Read()
    {
        var all = new Dictionary<string, string>();
        Visit(excepted.IsMatch, (path, value) => all[path] = value);
        return all;
    }

    /// <summary>All models that the modules hold.</summary>
    internal static List<object> Models() => Visit(static _ => false, static (_, _) => { });

    /// <summary>Goes through all that the modules hold, what lies nearest first, and returns it.</summary>
    static List<object> Visit(Func<string, bool> skips, Action<string, string> note)
    {
        List<object> models = [];
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        var waiting = new Queue<(object Owner, string Path)>(Client.Ins.modulesList.Select(module => ((object)module, module.GetType().Name)));
        while (waiting.TryDequeue(out var next))
        {
            var (owner, path) = next;
            if (skips(path) || !seen.Add(owner))
                continue;
            if (owner is IEnumerable entries and not ClientModule)
            {
                foreach (var (key, value) in Entries(entries))
                    Note($"{path}[{key}]", value);
                continue;
            }
            models.Add(owner);
            foreach (var field in FieldsOf(owner.GetType()))
                Note($"{path}.{NameOf(field)}", field.GetValue(owner));
        }
        return models;

        void Note(string path, object? value)
        {
            if (value is NotifyMark mark)
                note(path, mark ? "lit" : "dark");
            else if (value is JObject json)
                foreach (var member in json)
                    Note($"{path}.{member.Name}", member);
            else if (value is string or JToken or DateTime || value?.GetType() is { IsPrimitive: true } or { IsEnum: true })
                note(path, $"{value}");
            else if (value is IEnumerable or ClientModule || value is not (null or Component or SceneObject or Delegate) && IsOurs(value.GetType()))
                waiting.Enqueue((value, path));
        }
    }

    static bool IsOurs(Type type) => type.Assembly == typeof(Client).Assembly;

    static IEnumerable<FieldInfo> FieldsOf(Type? type)
    {
        for (; type != null && IsOurs(type) && type != typeof(ClientModule); type = type.BaseType)
            foreach (var field in type.GetFields(Own))
                yield return field;
    }

    /// <summary>A property's field is named "&lt;Property&gt;k__BackingField".</summary>
    static string NameOf(FieldInfo field) => field.Name.Split('<', '>') is [_, var property, _] ? property : field.Name;

    /// <summary>Lists are compared by the ids of their entries, because their order may change.</summary>
    static IEnumerable<(object? Key, object? Value)> Entries(IEnumerable entries)
    {
        var i = 0;
        foreach (var entry in entries)
            yield return entry?.GetType() is { Name: "KeyValuePair`2" } pair
                ? (pair.GetProperty("Key")!.GetValue(entry), pair.GetProperty("Value")!.GetValue(entry))
                : (IdOf(entry) ?? i++, entry);
    }

    /// <summary>Its own, or that of its row in a table.</summary>
    static object? IdOf(object? entry)
    {
        if (entry?.GetType() is not { } type || !IsOurs(type))
            return null;
        return Get("ID") ?? Get("PlayerID") ?? IdOf(Get("Data"));

        object? Get(string name) => type.GetField(name)?.GetValue(entry) ?? type.GetProperty(name, [])?.GetValue(entry);
    }

    /// <summary>Much is loaded only when a screen first shows it, and until then missing or empty.</summary>
    public static IEnumerable<string> Differences(Dictionary<string, string> held, Dictionary<string, string> told) =>
        from entry in held
        let now = told.GetValueOrDefault(entry.Key, "")
        where now != entry.Value && (now is not ("" or "0") || IsCountOfToday(entry)) && !AreSameMoment(entry.Value, now) && !excepted.IsMatch(entry.Key)
        select $"{entry.Key} was {Short(entry.Value)}, and is {Short(now)} after a new sign-in.";

    /// <summary>What a new player knows otherwise than another one did. Both have moments of their own.</summary>
    public static IEnumerable<string> Inherited(Dictionary<string, string> first, Dictionary<string, string> second) =>
        from path in first.Keys.Union(second.Keys)
        let was = first.GetValueOrDefault(path, "")
        let now = second.GetValueOrDefault(path, "")
        where was != now && !(IsMoment(was) && IsMoment(now)) && !excepted.IsMatch(path)
        select $"{path} is {Short(now)} for a new player after another one has played, and was {Short(was)} at the program's start.";

    static bool IsMoment(string value) => long.TryParse(value, out var number) && number > FirstMoment;

    /// <summary>The server tells all of them, unless they are 0.</summary>
    static bool IsCountOfToday(KeyValuePair<string, string> entry) =>
        entry.Key.StartsWith($"{nameof(ModSystem)}.{nameof(ModSystem.DailyValue)}.") && int.TryParse(entry.Value, out var count) && count != 0;

    static bool AreSameMoment(string one, string other) =>
        long.TryParse(one, out var first) && long.TryParse(other, out var second) && first > FirstMoment && Math.Abs(first - second) < ClockTolerance;

    static string Short(string text) => text.Length > 300 ? text[..300] + "…" : text;
}
