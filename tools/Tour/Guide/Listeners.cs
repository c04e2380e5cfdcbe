/*
 * Takes the delegates that the event manager and the timer hold in their fields, and examines each
 * one's invocation list. The timer's are labelled by their interval, the events' by their key.
 */
using System.Collections;
using System.Reflection;
using GameClient;

namespace Tour;

/// <summary>Finds who hears of the same change twice, and screens that still listen after their end.</summary>
static class Listeners
{
    public static List<Checks.Fault> Find() => [.. All().SelectMany(static group => FaultsAt(group.What, group.Calls))];

    static IEnumerable<Checks.Fault> FaultsAt(string what, Delegate calls)
    {
        // Delegates are equal when method and target are, so two instances of one component that
        // listen to the same event form two groups and are no fault. A destroyed target is tested
        // first and reported once, however often it is registered.
        foreach (var same in calls.GetInvocationList().GroupBy(static call => call))
        {
            var name = $"{same.Key.Method.DeclaringType!.Name}.{same.Key.Method.Name}";
            if (same.Key.Target is EngineObject { Destroyed: true })
                yield return new($"gone {name} {what}", $"{name} still runs at {what} although its object is gone. Let the component Listen or Repeat.");
            else if (same.Count() > 1)
                yield return new($"twice {name} {what}", $"{name} runs {same.Count()} times at {what}. Begin in OnCreated or OnEnabled.");
        }
    }

    static IEnumerable<(string What, Delegate Calls)> All()
    {
        foreach (DictionaryEntry listeners in Field<IDictionary>(Client.EventMgr, "normalListener"))
            if (listeners.Value is Delegate calls)
                yield return ($"{listeners.Key}", calls);
        foreach (var timer in Field<Array>(Client.Timer, "updateTimerList"))
            yield return ($"each {Field<float>(timer, "time")} s", Field<Delegate>(timer, "func"));
    }

    /// <summary>
    /// The fields are found by name at run time, so renaming one in the client compiles but throws
    /// here.
    /// </summary>
    static T Field<T>(object owner, string name) =>
        (T)owner.GetType().GetField(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)!.GetValue(owner)!;
}
