using System.Collections;
using KeraLua;

namespace GameClient.Scripting;

/// <summary>
/// The functions behind Binding.lua. Each returns an error or nil before its results, because a Lua error that unwinds through managed
/// frames crashes the program.
/// </summary>
partial class LuaRuntime
{
    /// <summary>In millions of steps. A call that takes more is ended.</summary>
    const int LongestCall = 100;

    readonly List<KeraLua.LuaFunction> kept = [];

    /// <summary>The millions of steps that the call from the game has taken.</summary>
    int steps;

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
        Add("count", () => Done(++steps > LongestCall));
        Add("isTooLong", () => Done(steps > LongestCall));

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
            var wasLimited = LuaMemory.IsLimited;
            LuaMemory.IsLimited = false;
            if (pointer != before.Handle)
                state = pointer == main.Handle ? main : coroutine?.Handle == pointer ? coroutine : coroutine = Lua.FromIntPtr(pointer)!;
            try
            {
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
                LuaMemory.IsLimited = wasLimited;
                state = before;
            }
        };
        kept.Add(function);
        main.PushString(name);
        main.PushCFunction(function);
        main.RawSet(-3);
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
