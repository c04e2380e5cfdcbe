using System.Collections;
using System.Diagnostics;
using KeraLua;

namespace GameClient.Scripting;

/// <summary>
/// The functions behind Binding.lua. Each returns an error or nil before its results, because a Lua error that unwinds through managed
/// frames crashes the program.
/// </summary>
partial class LuaRuntime
{
    /// <summary>In thousands. A call that takes more is ended.</summary>
    const int MostSteps = 100_000;

    /// <summary>
    /// In bytes. Each time scripts have asked the game for the first, it looks at all that it holds. If that is more than the second, the
    /// scripts are ended together with what they have made.
    /// </summary>
    const long MostAsked = 256 << 20, MostHeld = 1 << 30;

    /// <summary>A call that takes longer is ended, too.</summary>
    internal static TimeSpan LongestCall { get; set; } = TimeSpan.FromSeconds(10);

    readonly List<KeraLua.LuaFunction> kept = [];

    /// <summary>The thousands of steps that the call from the game has taken, and when it began.</summary>
    int steps;
    long began;

    internal bool IsOverdue => Stopwatch.GetElapsedTime(began) > LongestCall;

    /// <summary>The bytes that scripts have asked for since the game last looked.</summary>
    long asked;

    LuaSearch? search;

    /// <summary>The exception that caused the script error now being raised.</summary>
    Exception? failure;
    Lua? coroutine;

    void PushHostFunctions(Func<string, string?> load)
    {
        main.NewTable();
        Add("get", Get);
        Add("set", Set);
        Add("call", () => LuaMethod.All[(int)state.ToInteger(1)].Call(this, 2));
        Add("invoke", Invoke);
        Add("operate", Operate);
        Add("release", Release);
        Add("length", () => Done((ObjectAt(1) as ICollection ?? throw new LuaException($"{Describe(1)} has no length", null)).Count));
        Add("text", () => Done(ObjectAt(1)?.ToString()));
        Add("class", FindClass);
        Add("walk", () => Done((ObjectAt(1) as IEnumerable ?? throw new LuaException($"{Describe(1)} is no collection", null)).GetEnumerator()));
        Add("step", () => ObjectAt(1) is IEnumerator walk && walk.MoveNext() ? Done(walk.Current) : Done());
        Add("print", () => { Log.Info(state.ToString(1, false)); return 0; });
        Add("load", () => Done(load(state.ToString(1, false))));
        Add("count", () =>
        {
            if (IsOverdue)
                steps = MostSteps;
            return Done(++steps > MostSteps);
        });
        Add("trySearch", TrySearch);
        Add("isTooLong", () => Done(steps > MostSteps));

        main.PushString("namespaces");
        main.NewTable();
        var count = 0;
        foreach (var root in ScriptReach.Roots)
        {
            main.PushString(root);
            main.RawSetInteger(-2, ++count);
        }
        main.RawSet(-3);
    }

    void Add(string name, Func<int> body)
    {
        KeraLua.LuaFunction function = pointer =>
        {
            var before = state;
            var running = LuaMemory.Running;
            LuaMemory.Running = null;
            var allocated = GC.GetAllocatedBytesForCurrentThread();
            if (pointer != before.Handle)
                state = pointer == main.Handle ? main : coroutine?.Handle == pointer ? coroutine : coroutine = Lua.FromIntPtr(pointer);
            try
            {
                CheckMemory();
                return body();
            }
            catch (Exception e)
            {
                failure = e is LuaException { InnerException: var cause } ? cause : e;
                state.SetTop(0);
                state.PushString(e is LuaException ? e.Message : $"{e.GetType().Name}: {e.Message}");
                return 1;
            }
            finally
            {
                asked += GC.GetAllocatedBytesForCurrentThread() - allocated;
                LuaMemory.Running = running;
                state = before;
            }
        };
        kept.Add(function);
        main.PushString(name);
        main.PushCFunction(function);
        main.RawSet(-3);
    }

    /// <summary>Refuses a search that would not end in time.</summary>
    int TrySearch()
    {
        var rest = LongestCall - Stopwatch.GetElapsedTime(began);
        if (rest > TimeSpan.Zero && (search ??= new()).Ends(state, rest / 2)) // The script will need as long again.
            return Done();
        search = null;
        steps = MostSteps;
        throw new LuaException("the search has run for too long", null);
    }

    /// <summary>Lua's own share is limited, but scripts can also fill the game's lists, arrays and texts.</summary>
    void CheckMemory()
    {
        if (asked < MostAsked)
            return;
        asked = 0;
        if (GC.GetTotalMemory(false) < MostHeld)
            return;
        state.GarbageCollector(LuaGC.Collect, 0);
        GC.Collect();
        if (GC.GetTotalMemory(false) < MostHeld)
            return;
        LuaApp.Ins.Destroy();
        steps = MostSteps; // The script shall not catch the error and go on.
        throw new LuaException("The scripts have filled the memory", null);
    }

    /// <summary>Reports success without a result.</summary>
    int Done()
    {
        state.PushNil();
        return 1;
    }

    int Done<T>(T result)
    {
        state.PushNil();
        Push(result);
        return 2;
    }
}
