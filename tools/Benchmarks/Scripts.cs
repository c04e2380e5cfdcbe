/*
 * Times calls from the game into Lua and back, then an idle tick and a full reset, all on the
 * shared LuaApp. Init must come before the first script, and Destroy runs once the caller has
 * taken the last row.
 */
using GameClient;
using GameClient.Scripting;

namespace Benchmarks;

/// <summary>Measures calls between the game and its scripts.</summary>
sealed class Scripts : IBenchmark
{
    public IEnumerable<Row> Run()
    {
        LuaApp.Ins.Init();
        var plain = (LuaFunction)LuaApp.Ins.DoString("return function(a, b) return a + b end", "benchmark")!;
        var call = () => { plain.Get<int, int, int>(1, 2); };
        yield return new("call a script with two numbers and take its result", $"{Nanoseconds(call):0} ns", "1000 ns");
        yield return new("call a script: allocated", $"{Program.Bytes(call)} bytes", "0 bytes");

        var back = (LuaFunction)LuaApp.Ins.DoString("local o = Engine.SceneObject('o') return function() o:SetLayerBelow(1) end", "benchmark")!;
        yield return new("call a script that calls the game", $"{Nanoseconds(() => back.Run()):0} ns", "1000 ns");

        yield return new("idle scripts, each frame", $"{Nanoseconds(LuaApp.Ins.Tick):0} ns", "10 ns");
        yield return new("sign out: end all scripts and start them afresh", $"{Program.Time(() => LuaApp.Ins.Reset(), calls: 5):0.0} ms", "16 ms");
        LuaApp.Ins.Destroy();
    }

    /// <summary>
    /// Program.Time gives milliseconds, so 0.0005 becomes 500 ns. The many calls in a round
    /// outweigh the cost of reading the clock.
    /// </summary>
    static double Nanoseconds(Action call) => Program.Time(call, calls: 20_000) * 1e6;
}
