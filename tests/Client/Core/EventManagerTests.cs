/*
 * Checks whom the client's event manager calls for an event, in which order, and what happens when
 * a listener throws, registers others, sends events itself or is removed. Most listeners write a
 * line into the list heard, which Heard joins and empties, so an assertion sees what was told
 * since the last one. The tests of components go through Events.Listen, which ties a listener to
 * the life of its component.
 */
using GameClient;

namespace Tests;

public class EventManagerTests : ClientTest
{
    readonly List<string> heard = [];
    static ModEventManager Events => Client.EventMgr;

    /// <summary>
    /// With the name "one", sending Guild with 1 and "a" writes "one:Guild:1,a"; without arguments
    /// the line ends in its second colon.
    /// </summary>
    EventListener Listener(string name) => (type, args) => heard.Add($"{name}:{type}:{string.Join(',', args)}");

    string Heard()
    {
        var text = string.Join(' ', heard);
        heard.Clear();
        return text;
    }

    [Fact]
    public void System_listeners_hear_first_and_those_of_all_events_last()
    {
        // Registered in the reverse of the expected order, so the result can only come from the
        // order of the four groups.
        Events.AddListener(EventEnum.AllEvent, Listener("all"));
        Events.AddListener(EventEnum.Guild, Listener("one"));
        Events.AddSysListener(EventEnum.AllEvent, Listener("sysAll"));
        Events.AddSysListener(EventEnum.Guild, Listener("sysOne"));
        Events.SendEvent(EventEnum.Guild, 1, "a");
        Assert.Equal("sysOne:Guild:1,a sysAll:Guild:1,a one:Guild:1,a all:Guild:1,a", Heard());

        // Neither value is told to anyone, not even to the listeners of AllEvent.
        Events.SendEvent(EventEnum.None);
        Events.SendEvent(EventEnum.AllEvent);
        Assert.Equal("", Heard());

        // Drops the ordinary listeners and keeps those of the system.
        Events.ResetData();
        Events.SendEvent(EventEnum.Guild);
        Assert.Equal("sysOne:Guild: sysAll:Guild:", Heard());
    }

    [Fact]
    public void An_exception_ends_its_own_group_only()
    {
        Events.AddListener(EventEnum.Guild, Listener("first"));
        // "third" is skipped because it shares a group with the one that throws. The group of
        // AllEvent still runs, and the exception ends up in the error text instead of reaching the
        // sender.
        Events.AddListener(EventEnum.Guild, (_, _) => throw new InvalidOperationException("second"));
        Events.AddListener(EventEnum.Guild, Listener("third"));
        Events.AddListener(EventEnum.AllEvent, Listener("all"));
        Events.SendEvent(EventEnum.Guild);
        Assert.Equal("first:Guild: all:Guild:", Heard());
        Assert.Contains("second", TakeError());
    }

    [Fact]
    public void Changes_while_an_event_is_told_reach_the_later_groups()
    {
        var late = Listener("late");
        Events.AddSysListener(EventEnum.Guild, (type, _) =>
        {
            // The system group is already being told, so this addition is not heard now. The
            // ordinary group comes later and hears it, which makes one "late" instead of two.
            Events.AddSysListener(type, late);
            Events.AddListener(type, late);
        });
        Events.SendEvent(EventEnum.Guild);
        Assert.Equal("late:Guild:", Heard());
    }

    [Fact]
    public void Events_inside_events_are_told_at_once()
    {
        Events.AddListener(EventEnum.Guild, (_, _) => Events.SendEvent(EventEnum.Item_Fuse));
        Events.AddListener(EventEnum.Guild, Listener("outer"));
        Events.AddListener(EventEnum.Item_Fuse, Listener("inner"));
        Events.SendEvent(EventEnum.Guild);
        Assert.Equal("inner:Item_Fuse: outer:Guild:", Heard());
    }

    [Fact]
    public void Each_removal_takes_the_last_of_equal_listeners()
    {
        Events.RemoveListener(EventEnum.Guild, Count);
        // Each mention of Count makes its own delegate; they match on removal because delegates
        // with the same target and method are equal.
        foreach (var listener in (EventListener[])[Count, Listener("x"), Count])
            Events.AddListener(EventEnum.Guild, listener);
        // Count, x, Count becomes Count, x; taking the first one would give "x count".
        Events.RemoveListener(EventEnum.Guild, Count);
        Events.SendEvent(EventEnum.Guild);
        Assert.Equal("count x:Guild:", Heard());
        Events.RemoveListener(EventEnum.Guild, Count);
        Events.SendEvent(EventEnum.Guild);
        Assert.Equal("x:Guild:", Heard());
    }

    void Count(EventEnum type, object[] args) => heard.Add("count");

    [Fact]
    public void A_component_stops_listening_by_itself()
    {
        Ear.Heard = heard;
        var o = new SceneObject("");
        o.Add<Ear>();
        // What OnCreated registers lasts until the object is destroyed, while what OnEnabled
        // registers ends with each hiding and is made anew, not doubled, on showing.
        Assert.Equal("always shown", Ring());
        o.Active = false;
        Assert.Equal("always", Ring());
        o.Active = true;
        Assert.Equal("always shown", Ring());
        o.DestroyNow();
        Assert.Equal("", Ring());

        string Ring()
        {
            Events.SendEvent(EventEnum.Guild);
            return Heard();
        }
    }

    sealed class Ear : Component
    {
        public static List<string> Heard = [];

        protected internal override void OnCreated() => Events.Listen(this, (_, _) => Heard.Add("always"), EventEnum.Guild);
        protected internal override void OnEnabled() => Events.Listen(this, (_, _) => Heard.Add("shown"), EventEnum.Guild);
    }

    /// <summary>
    /// GetValues sorts by number, so a gap or a doubled value breaks the comparison. A new member
    /// needs the count raised.
    /// </summary>
    [Fact]
    public void Events_are_numbered_without_gaps() =>
        Assert.Equal(Enumerable.Range(0, 297), Enum.GetValues<EventEnum>().Select(value => (int)value));
}
