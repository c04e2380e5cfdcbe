/*
 * Checks that an Event runs its handlers in order, lets them change the list or raise it again,
 * and keeps one handler's error from stopping the others.
 */
namespace Tests.Objects;

public class EventTests : GameTest
{
    readonly List<string> calls = [];

    void Named() => calls.Add("named");

    [Fact]
    public void Handlers_run_in_order_and_may_change_the_list_meanwhile()
    {
        var e = new Event();
        var depth = 0;
        void First()
        {
            calls.Add("first");
            e.Remove(Named);
            e.Add(() => calls.Add("late"));
            if (++depth == 1)
                e.Raise();
        }
        e.Add(First);
        e.Add(Named);
        e.Raise();
        // Each raise runs the handlers present when it began. The inner one finds First and one
        // late handler, then the outer one still calls Named, though it was removed.
        Assert.Equal(["first", "first", "late", "named"], calls);
        calls.Clear();
        e.Clear();
        e.Raise();
        Assert.Empty(calls);
    }

    [Fact]
    public void An_error_ends_only_its_own_handler()
    {
        var e = new Event<int>();
        e.Add(_ => throw new("broken"));
        e.Add(value => calls.Add($"{value}"));
        e.Raise(5);
        Assert.Equal(["5"], calls);
        Assert.Contains("broken", TakeError());
    }
}
