using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text;
using KeraLua;

namespace GameClient.Scripting;

/// <summary>
/// One Lua state: its globals, the chunks and functions that run in it, and the conversion of values to and from the game.
/// Scripts reach what <see cref="ScriptReach"/> lets them. Everything happens on the thread that made it.
/// </summary>
public sealed partial class LuaRuntime
{
    readonly ConcurrentQueue<LuaReference> dropped = [];
    readonly Dictionary<nint, WeakReference<LuaReference>> references = [];
    readonly int thread = Environment.CurrentManagedThreadId;
    readonly Lua main = new(LuaMemory.Allocate, 0) { Encoding = Encoding.UTF8 };
    readonly int errorHandler, makeMetatable, makeFunction, finder;

    /// <summary>The stack in use: the main one or that of a running coroutine.</summary>
    Lua state;

    /// <summary>The number of calls into Lua that have not returned yet.</summary>
    int depth;

    /// <param name="load">Returns the text of a module that a script requires, or null.</param>
    public LuaRuntime(Func<string, string?> load)
    {
        state = main;
        main.OpenLibs();
        using var source = new StreamReader(typeof(LuaRuntime).Assembly.GetManifestResourceStream("Binding.lua")!);
        if (main.LoadBuffer(Encoding.UTF8.GetBytes(source.ReadToEnd()), "=host", "t") != LuaStatus.OK)
            throw new LuaException(main.ToString(-1, false), null);
        PushHostFunctions(load);
        if (main.PCall(1, 5, 0) != LuaStatus.OK)
            throw new LuaException(main.ToString(-1, false), null);
        userdata = main.Ref(LuaRegistry.Index);
        finder = main.Ref(LuaRegistry.Index);
        makeFunction = main.Ref(LuaRegistry.Index);
        makeMetatable = main.Ref(LuaRegistry.Index);
        errorHandler = main.Ref(LuaRegistry.Index);
        main.PushGlobalTable();
        Globals = (LuaTable)Take()!;
    }

    public LuaTable Globals { get; }

    /// <summary>Handles of a closed runtime hold nothing and do nothing.</summary>
    public bool IsOpen { get; private set; } = true;

    internal bool IsUsable => IsOpen && Environment.CurrentManagedThreadId == thread;

    /// <summary>Runs a chunk and gives the first value that it returns.</summary>
    /// <exception cref="LuaException">It doesn't compile, or has failed.</exception>
    public object? Run(string text, string name)
    {
        state.RawGetInteger(LuaRegistry.Index, errorHandler);
        if (state.LoadBuffer(Encoding.UTF8.GetBytes(text), "=" + name, "t") != LuaStatus.OK)
        {
            var error = new LuaException(state.ToString(-1, false), null);
            state.Pop(2);
            throw error;
        }
        Call(0, 1);
        return Take();
    }

    /// <summary>Gives scripts a function of the game under a global name.</summary>
    public void SetFunction(string name, Delegate function)
    {
        state.RawGetInteger(LuaRegistry.Index, errorHandler);
        state.RawGetInteger(LuaRegistry.Index, makeFunction);
        Push(LuaMethod.Of(name, function).Number);
        Call(1, 1);
        Globals[name] = Take();
    }

    /// <summary>Releases the Lua values whose handles the game has dropped since the last call.</summary>
    public void Tick()
    {
        while (dropped.TryDequeue(out var reference))
            Forget(reference);
    }

    /// <summary>Closes the runtime. While a script is running, this is put off until the script returns.</summary>
    public void Close()
    {
        IsOpen = false;
        if (depth == 0)
            main.Close();
    }

    /// <summary>Puts the error handler and the function on the stack, for arguments to follow.</summary>
    internal bool Begin(LuaReference function)
    {
        if (!IsOpen)
            return false;
        if (Environment.CurrentManagedThreadId != thread)
        {
            Log.Error("A script's function was called by another thread: " + Environment.StackTrace);
            return false;
        }
        state.CheckStack(16);
        state.RawGetInteger(LuaRegistry.Index, errorHandler);
        state.RawGetInteger(LuaRegistry.Index, function.Number);
        return true;
    }

    /// <summary>Calls what <see cref="Begin"/> has prepared, and leaves only the results.</summary>
    /// <exception cref="LuaException">The function has failed.</exception>
    internal void Call(int arguments, int results)
    {
        var handler = state.GetTop() - arguments - 1;
        if (depth++ == 0)
            (steps, began) = (0, Stopwatch.GetTimestamp());
        var before = LuaMemory.Running;
        LuaMemory.Running = this;
        var status = state.PCall(arguments, results, handler);
        LuaMemory.Running = before;
        depth--;
        state.Remove(handler);
        if (status == LuaStatus.OK)
            return;
        var error = new LuaException(state.ToString(-1, false), failure);
        failure = null;
        state.Pop(1);
        CloseAtLast();
        throw error;
    }

    /// <summary>Finishes a close that was asked for while a script was running.</summary>
    internal void CloseAtLast()
    {
        if (!IsOpen && depth == 0)
            main.Close();
    }

    /// <summary>Takes the topmost value off the stack.</summary>
    internal object? Take() => Take<object>();

    internal T? Take<T>()
    {
        var value = Read<T>(-1);
        state.Pop(1);
        CloseAtLast();
        return value;
    }

    /// <summary>Takes one result of each type. Returns null when the first says that the original method should run.</summary>
    internal object?[]? Take(Type[] types)
    {
        var count = Math.Max(types.Length, 1);
        var values = ReferenceEquals(ObjectAt(-count), PatchSlot.Original) ? null : new object?[types.Length];
        var problem = "";
        for (var i = 0; i < values?.Length; i++)
            if (Fit(i - count, types[i], out values[i]) == NoFit)
                problem = $"The function should return {types[i].Name}, not {Describe(i - count)}";
        state.Pop(count);
        CloseAtLast();
        return problem == "" ? values : throw new LuaException(problem, null);
    }

    internal void Drop(LuaReference reference)
    {
        if (IsOpen)
            dropped.Enqueue(reference);
    }

    /// <summary>The one handle of a table or function: the same value gives the same handle as long as anybody holds it.</summary>
    LuaReference Reference(int index, bool isTable)
    {
        var pointer = state.ToPointer(index);
        if (references.TryGetValue(pointer, out var known) && known.TryGetTarget(out var reference))
            return reference;
        state.PushCopy(index);
        var number = state.Ref(LuaRegistry.Index);
        reference = isTable ? new LuaTable(this, number, pointer) : new LuaFunction(this, number, pointer);
        references[pointer] = new(reference);
        return reference;
    }

    void Forget(LuaReference reference)
    {
        if (!IsOpen)
            return;
        if (references.TryGetValue(reference.Pointer, out var known) && !known.TryGetTarget(out _))
            references.Remove(reference.Pointer);
        main.Unref(LuaRegistry.Index, reference.Number);
    }
}
