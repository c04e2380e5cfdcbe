/*
 * Checks which content a resource load finds when built-in files, downloaded packs and web
 * pictures compete. The tests write files and packs through helpers inherited from DownloadTest,
 * load them by path through UResources, and compare labels, text or object identity. A pack that
 * arrives after loading has begun counts only once ResManager.Ins.ReadDownloadDir has run, so the
 * order of writing, reading the folder and loading decides what a test proves.
 */
using ZorvPlugin.Update;

namespace Tests;

public class ResourceTests : DownloadTest
{
    /// <summary>
    /// Pack name for UI/Item/HeroItem: "_!_" stands where the resource path has a slash.
    /// </summary>
    const string Downloaded = "UI_!_Item_!_HeroItem";

    /// <summary>
    /// A null load passes through as a null label, so a missing resource can be compared like a
    /// found one.
    /// </summary>
    static string? Label(object? found) => ((SceneObject?)found)?.Get<SampleItem>()?.Label;

    /// <summary>
    /// xUnit builds a new instance for each test, so the built-in item exists before the test body
    /// runs.
    /// </summary>
    public ResourceTests() => Write("UI/Item/HeroItem.xml", "<SampleItem label='built in'/>");

    [Fact]
    public void Downloaded_files_go_first_and_are_kept_until_the_scene_changes()
    {
        Assert.Equal("built in", Label(UResources.Load("UI/Item/HeroItem")));
        DownloadSigned(Downloaded, Pack("HeroItem.xml", "<SampleItem label='new'/>"));
        // The pack is on disk by now, but the folder has not been read again, so the built-in item
        // still answers.
        Assert.Equal("built in", Label(UResources.Load("UI/Item/HeroItem")));

        ResManager.Ins.ReadDownloadDir();
        var first = UResources.Load("UI/Item/HeroItem");
        Assert.Equal("new", Label(first));
        Assert.Equal("new", UResources.Load<SampleItem>("UI/Item/HeroItem")!.Label);
        Assert.Same(first, UResources.Load("UI/Item/HeroItem"));
        Assert.Null(UResources.Load<string>("UI/Item/HeroItem.txt"));

        // Changing the scene drops the held object; the load after it must build a new one.
        Scenes.Load("");
        Frames(3);
        Assert.NotSame(first, UResources.Load("UI/Item/HeroItem"));
    }

    [Fact]
    public void What_can_act_needs_a_signature()
    {
        Write("LuaScript/Main.lua", "old()");
        Write("Names.txt", "old");
        // These packs are written before the first load, so they count without a call of
        // ReadDownloadDir.
        Download(Downloaded, Pack("HeroItem.xml", "<SampleItem label='bad'/>"));
        DownloadSigned("LuaScript_!_Main", Pack("Main.lua", "new()"));
        Download("Names", Pack("Names.txt", "new"));
        Download("Cave", Pack("scenes/Cave.xml", "<Object/>"));
        Assert.Equal("built in", Label(UResources.Load("UI/Item/HeroItem")));
        Assert.Equal("new", UResources.Load<string>("Names"));
        // An unsigned pack may replace plain text, but the same name asked for as a script still
        // gives the built-in file.
        Assert.Equal("old", UResources.LoadScript("Names"));
        Assert.Equal("new()", UResources.LoadScript("LuaScript/Main"));
        Assert.False(UResources.ReqScene("Cave"));

        // The unsigned pack takes the place of the signed one of the same name, so the script
        // falls back to the built-in "old()".
        Download("LuaScript_!_Main", Pack("Main.lua", "bad()"));
        ResManager.Ins.ReadDownloadDir();
        Assert.Equal("old()", UResources.LoadScript("LuaScript/Main"));
    }

    [Fact]
    public void A_download_that_can_not_be_used_counts_as_none()
    {
        Write("Names.txt", "old");
        // The first pack can not be read at all; the second can, but holds no file called Names.
        // Both must leave the built-in text in use and log an error with the pack's name.
        foreach (var pack in (byte[][])["rubbish"u8.ToArray(), Pack("Other.txt", "new")])
        {
            Download("Names", pack);
            ResManager.Ins.ReadDownloadDir();
            Assert.Equal("old", UResources.Load<string>("Names"));
            Assert.Contains("Names", TakeError());
        }
    }

    [Fact]
    public void Equal_requests_share_one_load()
    {
        DownloadSigned(Downloaded, Pack("HeroItem.xml", "<SampleItem label='new'/>"));
        var answers = new List<object?>();
        UResources.LoadAsync("UI/Item/HeroItem", answers.Add);
        // A callback that throws is logged and must not keep the later callbacks from their
        // answer.
        UResources.LoadAsync("UI/Item/HeroItem", _ => throw new InvalidOperationException("first"));
        UResources.LoadAsync("UI/Item/HeroItem", answers.Add);
        UResources.LoadAsync("UI/Missing", answers.Add);
        Assert.Empty(answers);
        Frames(2);
        Assert.Contains("first", TakeError());
        Assert.Equal(["new", "new", null], answers.Select(Label));
        Assert.Same(answers[0], answers[1]);
        // The item is loaded by now, so the callback runs within the call and fills answers[3];
        // answers[2] is the null for the missing path.
        UResources.LoadAsync("UI/Item/HeroItem", answers.Add);
        Assert.Same(answers[0], answers[3]);
    }

    [Fact]
    public void Scenes_come_in_packs_of_their_name()
    {
        DownloadSigned("Cave", Pack("scenes/Cave.xml", "<Object name='cave'/>"));
        DownloadSigned("Hill", Pack("scenes/Other.xml", "<Object/>"));
        var answers = new List<bool>();
        UResources.ReqSceneAsync("Cave", answers.Add);
        UResources.ReqSceneAsync("Hill", answers.Add);
        UResources.ReqSceneAsync("Nowhere", answers.Add);
        // Only the scene without a pack is answered at once. Cave and Hill follow in later frames,
        // and Hill fails because its pack holds a scene of another name.
        Assert.Equal([false], answers);
        Frames(2);
        Assert.Equal([false, true, false], answers);
        Scenes.Load("Cave");
        Frames(2);
        Assert.Equal("Cave", Scenes.Current);
        // Entering the scene uses up the request: it must be requested again before it can be
        // loaded again.
        Assert.False(Scenes.CanLoad("Cave"));
        Assert.True(UResources.ReqScene("Cave"));
    }

    [Fact]
    public void Files_beside_the_game_are_replaced_by_their_bare_name()
    {
        Write("Config/setting.txt", "old");
        Assert.Equal("old", UResources.LoadStreamingAsset("Config/setting.txt").Text);
        // Raw bytes, not a pack: folder and extension fall away, so "setting" replaces
        // Config/setting.txt.
        Download("setting", "new"u8.ToArray());
        ResManager.Ins.ReadDownloadDir();
        Assert.Equal("new", UResources.LoadStreamingAsset("Config/setting.txt").Text);
        Assert.NotNull(UResources.LoadStreamingAsset("missing.txt").Error);
    }

    [Fact]
    public void Pictures_from_the_web_are_kept()
    {
        var answers = 0;
        // The counter in the text shows whether a picture came from the server or was kept: a kept
        // one does not raise it.
        using var server = new SmallServer((_, stream) => SmallServer.Answer(stream, "200 OK", $"picture {++answers}"));
        var address = $"http://{server.Address}/1.png";
        var first = UResources.LoadAsset("Pictures/", address);
        Assert.True(UResources.SaveAsset("Pictures/", address, first));
        // The added "?" makes a different address, so picture 2 is fetched, but saving it does not
        // replace the kept picture 1.
        Assert.True(UResources.SaveAsset("Pictures/", address, UResources.LoadAsset("Pictures/", address + "?")));
        Assert.Equal("picture 1", UResources.LoadAsset("Pictures/", address).Text);
        Assert.True(UResources.RemoveAsset("Pictures/", address));
        Assert.Equal("picture 3", UResources.LoadAsset("Pictures/", address).Text);
        Assert.False(UResources.SaveAsset("../../", address, first));
        TakeError();

        // SetLength gives the file 256 MiB without writing content. With that much in the folder
        // the save still returns true, yet the next load goes to the server and brings picture 4.
        using (var large = File.Create(Path.Combine(App.DataFolder, "Pictures", "large")))
            large.SetLength(256 << 20);
        Assert.True(UResources.SaveAsset("Pictures/", address, first));
        Assert.Equal("picture 4", UResources.LoadAsset("Pictures/", address).Text);
    }
}
