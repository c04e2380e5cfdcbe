/*
 * Checks how Lua functions become .NET delegates, which types are refused, and that an event
 * listener can be removed again. Function wraps a body so that the script returns a function
 * instead of running it.
 */
using GameClient;
using GameClient.Scripting;

namespace Tests.Scripting;

public class DelegateTests : ScriptTest
{
    delegate object? Answer(string question);

    static LuaFunction Function(string body) => (LuaFunction)Run($"return function(...) {body} end")!;

    [Fact]
    public void Functions_become_callbacks_of_any_type()
    {
        var answer = (Answer)LuaDelegate.Create(typeof(Answer), Function("return (...) .. '!'"))!;
        Assert.Equal("yes!", answer("yes"));
        var four = (Func<string, string, string, string, object?>)LuaDelegate.Create(typeof(Func<string, string, string, string, object?>), Function("return select('#', ...)"))!;
        Assert.Equal(4, four("", "", "", ""));
        Assert.Null(((Func<object?>)LuaDelegate.Create(typeof(Func<object>), Function(""))!)());
        // An error in the script reaches the C# caller as a LuaException.
        Assert.Throws<LuaException>(() => ((Action)LuaDelegate.Create(typeof(Action), Function("error('no')"))!)());
    }

    [Theory]
    [InlineData(typeof(Action<int>), "参数包含值类型:")]
    [InlineData(typeof(Func<bool>), "返回值是值类型:")]
    [InlineData(typeof(Action<string, string, string, string, string>), "还没有支持这么多参数的委托:")]
    [InlineData(null, "LuaDelegate.Create: deletype == null!")]
    public void Other_types_are_refused_each_time(Type? type, string reason)
    {
        // The second attempt shows that a refused type is reported again and not remembered as
        // settled. For a null type the reason stands alone, as there is no name to add.
        for (var i = 0; i < 2; i++)
        {
            Assert.Null(LuaDelegate.Create(type, Function("")));
            Assert.Equal(reason + type?.FullName, TakeError());
        }
    }

    /// <summary>What the game itself calls may carry numbers as well.</summary>
    [Fact]
    public void Scripts_listen_and_stop_listening()
    {
        Run("""
            count = 0
            function listen(name) count = count + 1 end
            Engine.Scenes.add_Loaded(listen)
            """);
        Scenes.Load("");
        Frames(2);
        // The same global function is passed for adding and removing. Only the first load is
        // counted, so the result is 1 and not 2.
        Run("Engine.Scenes.remove_Loaded(listen)");
        Scenes.Load("");
        Frames(2);
        Assert.Equal(1, Run("return count"));
    }
}
