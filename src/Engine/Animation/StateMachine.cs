using System.Globalization;

namespace Engine;

/// <summary>
/// The states of an <see cref="Animator"/> and their transitions, read from a <c>.states</c> file:
/// <code>
/// slot stand idle                          the default clip of a slot, if their names differ
/// state stand                              the first state is the initial one
/// state idle0 plays stand                  a state that plays the slot of another name
/// stand run -> jump when jump !wet fade .1
/// any -> death on death                    "on" consumes a trigger
/// jump -> stand after 1                    after this many passes of the clip
/// </code>
/// The first matching transition wins; if it leads to the current state, that state continues.
/// </summary>
public sealed class StateMachine : Asset
{
    static readonly string[] clauses = ["when", "on", "after", "fade"];

    readonly List<string> states = [];
    readonly Dictionary<string, int> slots = [], flags = [];
    readonly List<int> slotOf = [];
    readonly List<string> clips = [];
    readonly List<StateChange> changes = [];

    StateMachine() { }

    internal List<StateChange> Changes => changes;

    /// <summary>The default clip name of each slot.</summary>
    internal List<string> Clips => clips;
    internal int FlagCount => flags.Count;

    /// <exception cref="TemplateException">A line can't be understood.</exception>
    internal static StateMachine Parse(string text, string file)
    {
        var machine = new StateMachine();
        var lines = text.Split('\n');
        for (var i = 0; i < lines.Length; i++)
            try
            {
                machine.Read(lines[i].Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries));
            }
            catch (FormatException e)
            {
                throw new TemplateException(file, i + 1, e.Message);
            }
        return machine.states.Count > 0 ? machine : throw new TemplateException(file, lines.Length, "There are no states");
    }

    /// <summary>Returns the index of a state, or -1 if it is unknown.</summary>
    internal int FindState(string name) => states.IndexOf(name);
    internal int FindSlot(string name) => slots.GetValueOrDefault(name, -1);
    internal int FindFlag(string name) => flags.GetValueOrDefault(name, -1);
    internal string NameOf(int state) => states[state];
    internal int SlotOf(int state) => slotOf[state];

    void Read(string[] words)
    {
        switch (words)
        {
            case []:
                break;
            case ["slot", var slot, var clip]:
                slots.Add(slot, clips.Count);
                clips.Add(AnimationClip.Find(clip) ? clip : throw new FormatException($"There is no clip {clip}"));
                break;
            case ["state", var name]:
                AddState(name, name);
                break;
            case ["state", var name, "plays", var slot]:
                AddState(name, slot);
                break;
            default:
                AddChange(words);
                break;
        }
    }

    void AddState(string name, string slot)
    {
        if (!slots.TryGetValue(slot, out var number))
        {
            slots.Add(slot, number = clips.Count);
            clips.Add(slot);
        }
        states.Add(name);
        slotOf.Add(number);
    }

    void AddChange(string[] words)
    {
        var arrow = Array.IndexOf(words, "->");
        if (arrow < 1 || arrow + 1 == words.Length)
            throw new FormatException("This is neither a slot, a state nor a way from one to another");
        var from = new bool[states.Count];
        foreach (var name in words.AsSpan(0, arrow))
            if (name == "any")
                Array.Fill(from, true);
            else
                from[State(name)] = true;

        var change = new StateChange { From = from, To = State(words[arrow + 1]) };
        var clause = "";
        foreach (var word in words.AsSpan(arrow + 2))
            if (clauses.Contains(word))
                clause = word;
            else if (clause == "when")
                change.Tests.Add(Test(word));
            else if (clause == "on")
                change.Trigger = Flag(word);
            else if (clause == "after")
                change.After = Number(word);
            else if (clause == "fade")
                change.Fade = Number(word);
            else
                throw new FormatException($"\"{word}\" stands behind none of {string.Join(", ", clauses)}");
        changes.Add(change);
    }

    int State(string name) => FindState(name) is >= 0 and var state ? state : throw new FormatException($"There is no state {name} above");

    int Flag(string name)
    {
        if (!flags.TryGetValue(name, out var flag))
            flags.Add(name, flag = flags.Count);
        return flag;
    }

    /// <summary>Parses "run", "!run", "mood=2" or "!mood=2".</summary>
    FlagTest Test(string word)
    {
        var not = word[0] == '!';
        var sides = word.TrimStart('!').Split('=');
        return sides.Length > 1 ? new(Flag(sides[0]), (int)Number(sides[1]), !not) : new(Flag(sides[0]), 0, not);
    }

    static float Number(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : throw new FormatException($"\"{text}\" is no number");
}
