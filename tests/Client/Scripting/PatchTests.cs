/*
 * Replaces methods of the client with Lua functions and checks what compiled C# callers then get.
 * A call of patch with a function sets or exchanges the replacement, and one with nil takes it
 * away. An error within the function does not reach the C# caller: the original's result comes
 * back, and the test picks the message up with TakeError. Destroying the runtime also gives the
 * methods back, which ScriptTest does after each test.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;
using GameClient;
using GameUI;

namespace Tests.Scripting;

public class PatchTests : ScriptTest
{
    /// <summary>
    /// Kept out of line, so that it stays a method of its own whose compiled code contains the call
    /// to be patched.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    static string Caller(int number) => CommonUtil.GetAbbreviatedNumber(number);

    [Fact]
    public void A_busy_caller_sees_the_new_method_and_then_the_old_one_again()
    {
        // More than a second of calls gives tiered compilation time to replace Caller by an
        // optimised version. The patch must reach that code too, not only freshly compiled
        // callers.
        for (var clock = Stopwatch.StartNew(); clock.ElapsedMilliseconds < 1200;)
            Caller(12);

        // Returning original lets the method itself answer: 12 is below 100 and gives "n12", while
        // 120 gets its usual "120".
        Run("patch(GameClient.CommonUtil, 'GetAbbreviatedNumber(Int32)', function(number) return number < 100 and 'n' .. number or original end)");
        Assert.Equal("n12", Caller(12));
        Assert.Equal("120", Caller(120));

        // Exchanges the function without a nil in between. Indexing a number is an error in Lua,
        // so the caller gets the original's "12".
        Run("patch(GameClient.CommonUtil, 'GetAbbreviatedNumber(Int32)', function(number) return number.Foo end)");
        Assert.Equal("12", Caller(12));
        Assert.Contains("attempt to index", TakeError());

        Run("patch(GameClient.CommonUtil, 'GetAbbreviatedNumber(Int32)', nil)");
        Assert.Equal("12", Caller(12));
    }

    [Fact]
    public void The_end_of_the_runtime_gives_all_methods_back()
    {
        Run("patch(GameClient.CommonUtil, 'GetAbbreviatedNumber(Int32)', function() return 'x' end)");
        Assert.Equal("x", Caller(12));
        // No patch with nil comes before this, so the end of the runtime alone must restore the
        // method. Dispose calls Destroy once more afterwards.
        LuaApp.Ins.Destroy();
        Assert.Equal("12", Caller(12));
    }

    [Fact]
    public void A_function_gives_the_result_and_then_what_the_method_changes()
    {
        // The values go to the out parameters in their order: "1-2" has three characters, so first
        // becomes 3 and second 8.
        Run("patch(GameClient.CommonUtil, 'SplitTaskId', function(id) return #id, 8 end)");
        CommonUtil.SplitTaskId("1-2", out var first, out var second);
        Assert.Equal((3, 8), (first, second));
        // Here the method has a result, so true comes first and the new value of the ref parameter
        // second: first is still 3, and 3 + 5 gives 8. The & in the signature marks the ref
        // parameter.
        Run("patch(GameClient.UIData, 'ParseSymbol(String,Int32&)', function(text, index) return true, index + 5 end)");
        Assert.True(UIData.ParseSymbol("[b]", ref first));
        Assert.Equal(8, first);
    }

    /// <summary>The patch would recurse forever; Lua stops that, and the original method runs instead.</summary>
    [Fact]
    public void A_function_may_call_its_own_method()
    {
        // The innermost call yields "12" and the levels above it append their marks. How many
        // there are depends on the depth that Lua reaches, so only the start is compared and
        // further errors are ignored.
        Run("patch(GameClient.CommonUtil, 'GetAbbreviatedNumber(Int32)', function(number) return GameClient.CommonUtil.GetAbbreviatedNumber(number) .. '!' end)");
        Assert.StartsWith("12!", Caller(12));
        Assert.Contains("stack overflow", TakeError());
        IgnoreErrors();
    }

    /// <summary>The rows for both kinds of chests have the method from the same base.</summary>
    [Fact]
    public void A_function_replaces_an_inherited_method_only_in_the_class_that_is_named()
    {
        var field = new SceneObject().Add<ChestListItem>();
        // Each of the three classes gets a function of its own, though they share one method. The
        // function notes in the global opened which of them ran.
        Run("""
            for _, row in ipairs { "ChestListItem", "ChestSlotItem", "HomeChestListItem" } do
                patch(GameUI[row], "OpenButton", function() opened = row end)
            end
            """);
        field.OpenButton();
        Assert.Equal("ChestListItem", Run("return opened"));
        Run("patch(GameUI.ChestListItem, 'OpenButton', nil)");
        field.OpenButton();
        // Without its own function the row falls back to the one for ChestSlotItem, and not to
        // that for HomeChestListItem, which was set last.
        Assert.Equal("ChestSlotItem", Run("return opened"));
    }

    [Fact]
    public void An_inherited_static_method_is_the_same_in_all_classes()
    {
        Run("patch(GameUI.BuildPage, 'CheckGold', function() return false end)");
        // A static method exists once, whichever class it is named through. This second patch
        // therefore replaces the first, and true comes back.
        Run("patch(GameUI.EquipPage, 'CheckGold', function() return true end)");
        Assert.True(EquipPage.CheckGold(held: 1, cost: 2));
    }

    [Fact]
    public void A_function_replaces_how_one_kind_of_row_takes_its_entry()
    {
        Run("patch(GameUI.EmojiItem, 'OnSetItemData', function(self, index, entry) taken = 'entry ' .. index end)");
        // The component is called directly with a null entry, which the function never touches;
        // only the index shows up in the result.
        new SceneObject().Add<EmojiItem>().OnSetItemData(3, null);
        Assert.Equal("entry 3", Run("return taken"));
    }

    /// <summary>
    /// Each row pairs the arguments of patch with a piece of the expected message, which is
    /// searched for within the whole error. A bare name is refused when overloads leave it open
    /// ("which one?"), which is why other tests write the parameter types.
    /// </summary>
    [Theory]
    [InlineData("Engine.SceneObject, 'Clone(Place)'", "no method of the client")]
    [InlineData("GameClient.LuaApp, 'Init'", "closed")]
    [InlineData("GameClient.SDKManager, 'GetDeviceID'", "closed")]
    [InlineData("GameClient.CommonUtil, 'Nothing'", "no method Nothing")]
    [InlineData("GameClient.CommonUtil, 'GetAbbreviatedNumber'", "which one?")]
    [InlineData("GameClient.ClientModule, 'get_Ins'", "no method get_Ins")]
    [InlineData("GameClient.Client, 'get_Inited'", "part of its callers")]
    [InlineData("GameClient.TaskChecker, 'get_TaskProgress'", "no body")]
    public void Other_methods_are_refused_with_the_reason(string method, string reason)
    {
        Run($"patch({method}, function() end)");
        Assert.Contains(reason, TakeError());
    }
}
