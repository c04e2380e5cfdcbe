/*
 * Checks the values and events that Lua scripts share with the signed-in client through
 * Client.Script. A script is a plain table, known there by its field Class, here "Story". Globals
 * that one Run sets are used by the next within the same test, so the calls build on each other
 * and their order matters.
 */
using GameClient;
using ZorvPlugin.Data.Json;

namespace Tests.Scripting;

public class ScriptValueTests : SignedInTest
{
    static object? Run(string script) => LuaApp.Ins.Init().DoString(script, "test");

    [Fact]
    public void Values_hold_at_once_and_only_new_ones_are_sent()
    {
        Serve();
        Client.Script.InitInfo(new() { ["ScriptValue"] = new JObject { ["Story"] = new JObject { ["Step"] = 3 } } });
        // Sets the 3 that InitInfo has just brought, which is no change, so no pack may follow.
        Assert.Equal(3, Run("""
            script, values = { Class = "Story" }, GameClient.Client.Script
            values:SetValue(script, "Step", 3)
            return values:GetValue(script, "Step")
            """));
        Assert.Null(Client.DataPack.FindPack(pack => pack.A == "SetScriptValue"));
        // No answer is served in between, so GetValue must give "four" while the pack still waits.
        // The pack names the value by class and key, as "Story.Step".
        Assert.Equal("four", Run("values:SetValue(script, 'Step', 'four') return values:GetValue(script, 'Step')"));
        Assert.Equal("""["Story.Step","four"]""", Client.DataPack.FindPack(pack => pack.A == "SetScriptValue")!.P!.ToString());
    }

    [Fact]
    public void Events_go_to_the_first_script_of_a_class()
    {
        // Both tables have the class Story and differ only in the name that they write to heard.
        Run("""
            heard = ""
            local function new(name) return { Class = "Story", OnEvent = function(self, event, args) heard = heard .. name .. args[0] end } end
            first, events = new("a"), GameClient.EventEnum
            GameClient.Client.Script:RegisterTrigger(events.Script_SetValue, first)
            GameClient.Client.Script:RegisterTrigger(events.System_ClientInited, new("b"))
            """);
        Client.EventMgr.SendEvent(EventEnum.Script_SetValue, 1);
        // Only "b" registered for this event, yet "a" hears it, as the first table of the class.
        Client.EventMgr.SendEvent(EventEnum.System_ClientInited, 2);
        // Ends just this one event, so 3 goes unheard and 4 still arrives: a1, a2, a4.
        Run("GameClient.Client.Script:RemoveTrigger(events.Script_SetValue, first)");
        Client.EventMgr.SendEvent(EventEnum.Script_SetValue, 3);
        Client.EventMgr.SendEvent(EventEnum.System_ClientInited, 4);
        Assert.Equal("a1a2a4", Run("return heard"));
    }
}
