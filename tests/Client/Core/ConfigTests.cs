/*
 * Checks how ModConfig reads its settings file, with single values replaced through the static
 * ModConfig.Adjust hook, and how it joins them with what the server sends.
 */
using GameClient;
using ZorvPlugin.Data.Json;

namespace Tests;

public class ConfigTests : ClientTest
{
    static ModConfig Config => Client.Config;

    static void Read(string changes)
    {
        // The hook stays set after this call, until ClientTest.Dispose clears it. Each property in
        // changes replaces the whole setting of that name.
        ModConfig.Adjust = settings =>
        {
            foreach (var change in JObject.Parse(changes))
                settings[change.Name!] = change;
        };
        Config.InitConfig(BuiltContent.Settings);
    }

    [Fact]
    public void Addresses_come_from_the_chosen_environment()
    {
        Read("""
            { "Environment": "Away", "SubPackID": null, "PublisherAppID": null, "IgnoreUpdate": true,
              "Away": { "URL": { "Login": "a", "Gate": "b", "Update": "c", "Notice": "d" } } }
            """);
        // A null SubPackID reads as 0.
        Assert.Equal(("a", "b", 0, true), (Config.LoginURL, Config.GateURL, Config.SubPackID, Config.IgnoreUpdate));
        // An assigned address wins over the one from the environment and leaves the others alone.
        Config.UpdateURL = "set";
        Assert.Equal(("set", "d"), (Config.UpdateURL, Config.NoticeURL));
        // The environment has no order address, which goes unnoticed by InitConfig and throws only
        // when the address is read.
        Assert.Throws<JInvalidTypeException>(() => Config.OrderURL);
        Assert.True(Config.IsInReview);
    }

    [Theory]
    [InlineData("{'Version':1}")]
    [InlineData("{'TVMode':null}")]
    [InlineData("{'Environment':'Nowhere'}")]
    public void A_setting_of_another_type_is_an_error(string changes) =>
        Assert.Throws<JInvalidTypeException>(() => Read(changes));

    [Fact]
    public void Missing_settings_are_an_error() =>
        Assert.Throws<FileNotFoundException>(() => Config.InitConfig("Nothing.dat"));

    [Fact]
    public void The_server_can_switch_scripts_off_but_not_on()
    {
        Client.Ins.IgnoreScript = true;
        // A false from the server leaves the client's own value as it was, true or false; only a
        // true changes it.
        Client.FuncMgr.FuncConfig = JObject.Parse("{'IgnoreScript':false}");
        Config.InitEnd();
        Assert.True(Client.Ins.IgnoreScript);
        Client.Ins.IgnoreScript = false;
        Config.InitEnd();
        Assert.False(Client.Ins.IgnoreScript);
        Client.FuncMgr.FuncConfig["IgnoreScript"] = true;
        Config.InitEnd();
        Assert.True(Client.Ins.IgnoreScript);
    }
}
