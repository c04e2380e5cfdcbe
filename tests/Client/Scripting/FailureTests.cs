/*
 * Feeds the Lua runtime with mistakes, endless loops, huge allocations and destroyed objects, and
 * checks that the game survives each. A failed script gives null from Run and leaves a message
 * that TakeError fetches. Most tests then run something harmless, because surviving also means
 * that the runtime still works or is started anew. A separate set of ordinary searches and list
 * calls guards against limits that would change correct scripts.
 */
using System.Diagnostics;
using GameClient;
using GameClient.Scripting;

namespace Tests.Scripting;

/// <summary>Whatever a script does wrong, the game goes on.</summary>
public class FailureTests : ScriptTest
{
    [Fact]
    public void A_mistake_is_logged_with_its_place_and_its_cause()
    {
        // The line break puts the faulty call on the second line, which is why the message must
        // name test:2.
        Assert.Null(Run("local o = Engine.SceneObject('a')\no:CallLater(5)"));
        Assert.Matches("(?s)test:2: .*CallLater", TakeError());
        Assert.Null(Run("local o = "));
        Assert.Contains("test:1:", TakeError());
        Assert.Null(Run("System.Collections.ArrayList():RemoveAt(3)"));
        Assert.Contains("ArgumentOutOfRangeException", TakeError());
        Assert.Equal(2, Run("return 2"));
    }

    /// <summary>A Lua error that unwound past managed frames would crash the program at the next garbage collection.</summary>
    [Fact]
    public void Scripts_can_catch_errors_of_the_game_again_and_again()
    {
        // The collection is offered to the script so that it can run between caught errors, where
        // damaged frames would show.
        LuaApp.Ins.Init().Global!["collect"] = (Action)(() => GC.Collect(0));
        // Each of the 1000 rounds catches two errors, one below ten nested calls and one in a
        // resumed coroutine, which makes 2000. The + 1 in deep keeps the calls from being tail
        // calls, so the frames really pile up.
        Assert.Equal(2000, Run("""
            local list, caught = System.Collections.ArrayList(), 0
            local function deep(n) if n == 0 then list:RemoveAt(1) else return deep(n - 1) + 1 end end
            for i = 1, 1000 do
                if not pcall(deep, 10) then caught = caught + 1 end
                local routine = coroutine.create(function() coroutine.yield() list:RemoveAt(1) end)
                coroutine.resume(routine)
                if not coroutine.resume(routine) then caught = caught + 1 end
                if i % 10 == 0 then collect() end
            end
            return caught
            """));
    }

    /// <summary>None of these may hang the game or end it.</summary>
    [Theory]
    [InlineData("while true do end")]
    [InlineData("while true do pcall(function() while true do end end) end")]
    [InlineData("xpcall(function() while true do end end, function() while true do end end)")]
    [InlineData("while true do coroutine.wrap(function() while true do end end)() end")]
    [InlineData("while true do coroutine.resume(coroutine.create(function() while true do end end)) end")]
    [InlineData("setmetatable({}, { __gc = function() while true do end end }) collectgarbage() error('refused')")]
    [InlineData("table.sort({ 1, 2, 3 }, function() while true do end end)")]
    [InlineData("local t = {} while true do t[#t + 1] = ('x'):rep(1000000) .. #t end")]
    [InlineData("local s = 'x' while true do s = s .. s end")]
    [InlineData("local a = ZorvPlugin.Data.Json.JArray() a:Add(a) a:ToString()")]
    [InlineData("local a = System.Collections.ArrayList() a:Add(a) ZorvPlugin.Data.Json.JToken.Create(a)")]
    [InlineData("local function f() return Engine.Wait.Until(f), f() + 1 end f()")]
    [InlineData("('a'):rep(100000):find(('.-'):rep(12) .. 'b')")]
    [InlineData("for _ in ('a'):rep(100000):gmatch(('a*'):rep(12) .. 'b') do end")]
    [InlineData("local s = ('a'):rep(100000000) while true do s:reverse() end")]
    [InlineData("table.move({}, 1, 1 << 62, 2) error('moved')")]
    [InlineData("table.insert(setmetatable({}, { __len = function() return 1 << 62 end }), 1, 1)")]
    [InlineData("load(collectgarbage)")]
    [InlineData("local t = {} while true do t[#t + 1] = array(cstype(System.Int64), 10000000) end")]
    public void An_endless_script_is_ended(string script)
    {
        // The limit is shared by the whole runtime, so it is lowered to two seconds for this
        // script and restored even if the check fails.
        var (usual, began) = (LuaRuntime.LongestCall, Stopwatch.GetTimestamp());
        LuaRuntime.LongestCall = TimeSpan.FromSeconds(2);
        try
        {
            Assert.Null(Run(script));
        }
        finally
        {
            LuaRuntime.LongestCall = usual;
        }
        // The bound is wider than two seconds, since a script may catch the first interruption or
        // be busy in a long call when time runs out.
        Assert.InRange(Stopwatch.GetElapsedTime(began).TotalSeconds, 0, 12);
        TakeError();
        // Five million steps are long but finite, so they must finish under the usual limit, and
        // the runtime must have recovered from the script before.
        Assert.Equal(5000000, Run("local n = 0 for i = 1, 5000000 do n = n + 1 end return n"));
    }

    /// <summary>What ends endless scripts changes nothing for the others.</summary>
    [Theory]
    [InlineData("return #('  ' .. ('a b'):rep(100000) .. '  '):match('^%s*(.-)%s*$')", 300000)]
    [InlineData("return ('a.b.c'):find('.', 3, true)", 4)]
    [InlineData("return ('^1 ^2'):gsub('^%^(%d)', '%1%1')", "11 ^2")]
    [InlineData("local s = '' for key, value in ('^a = 1, ^b = 2'):gmatch('^(%w) = (%w)') do s = s .. key .. value end return s", "a1b2")]
    [InlineData("local list = System.Collections.ArrayList() list:Add('a') list:Add('b') return table.concat(list, ' ', 0, 1)", "a b")]
    [InlineData("local parts = { 'return ', '7' } return load(function() return table.remove(parts, 1) end)()", 7)]
    [InlineData("local text, at, words = ('word '):rep(200000), 1, 0 while at < #text do at = select(2, text:find('%w+ ', at)) + 1 words = words + 1 end return words", 200000)]
    public void Searches_and_lists_are_as_ever(string script, object result) => Assert.Equal(result, Run(script));

    [Fact]
    public void A_component_that_fails_each_frame_or_uses_what_is_gone_only_writes_lines()
    {
        Run("""
            local Bad = class("Bad")
            Bad.target = Engine.SceneObject("target")
            function Bad:Update() self.target.Name = "still here" end
            GameClient.LuaComponent.AddToTarget(Bad:new(), Engine.SceneObject("bad"))
            """);
        Frames(2);
        // Finding the object by its new name proves that Update ran. Once it is destroyed, each of
        // the two further frames fails and leaves its own message, so two are taken.
        Scenes.FindObject("still here")!.DestroyNow();
        Frames(2);
        Assert.Contains("destroyed", TakeError());
        Assert.Contains("destroyed", TakeError());
    }

    [Fact]
    public void A_script_may_end_its_own_runtime()
    {
        // The runtime is ended in the middle of the script, which must still reach its return
        // value. The next Run then works again without any setup here.
        Assert.Equal(5, Run("GameClient.LuaApp.Ins:Destroy() local o = Engine.SceneObject('') return 5"));
        Assert.False(LuaApp.Ins.Inited);
        Assert.Equal(6, Run("return 6"));
    }

    [Fact]
    public void Functions_of_an_ended_runtime_do_nothing()
    {
        // The function is held beyond the Reset of its runtime; calling it then gives null instead
        // of reaching into a state that is gone.
        var function = (GameClient.Scripting.LuaFunction)Run("return function() return 1 end")!;
        Assert.Equal(1, function.Call());
        LuaApp.Ins.Reset();
        Assert.Null(function.Call());
    }
}
