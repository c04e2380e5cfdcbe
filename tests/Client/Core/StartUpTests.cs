/*
 * Tests how Client comes up and goes down: finding its modules in the scene, reading the tables,
 * the three initialising passes, and the reset at signing out. The first tests use the real
 * modules. The later ones call Watch, which swaps in three Witness modules writing to one shared
 * list, so a joined string shows the exact order of calls. StartInit only begins the work; Frames
 * has to move it along, and its callback adds the outcome to the list of ends.
 */
using GameClient;
using Microsoft.Data.Sqlite;
using ZorvPlugin.Data.Json;
using ZorvPlugin.Data.SQLite;

namespace Tests;

public class StartUpTests : ClientTest
{
    /// <summary>
    /// Shared by the three witnesses and the System_ClientInited listener, so calls of different
    /// modules can be compared in order.
    /// </summary>
    readonly List<string> calls = [];
    /// <summary>
    /// One entry for each start that finished: null for success, otherwise the exception that
    /// stopped it. A start that was broken off adds nothing.
    /// </summary>
    readonly List<Exception?> ends = [];

    [Fact]
    public void The_start_scene_holds_every_module_in_its_place()
    {
        // Compares sorted type names, so a concrete ClientModule added to this assembly but not to
        // the start scene fails here, as does one placed there twice.
        var modules = typeof(Client).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(ClientModule)) && !type.IsAbstract);
        Assert.Equal(modules.Select(type => type.Name).Order(), Client.modulesList.Select(module => module.GetType().Name).Order());
        Assert.IsType<ModLua>(Client.modulesList[0]);
        Assert.Same(Client.modulesList[8], Client.System);
        Assert.Same(Client.modulesList[69], Client.Maze); // Later ones stand behind it.
    }

    [Fact]
    public void A_second_root_does_nothing()
    {
        var modules = Client.modulesList.Count;
        // The extra Client finds the first one in place, logs an error and keeps its own list
        // empty. Destroying it must leave the first one's modules alone.
        var second = NewRoot().Get<Client>()!;
        Assert.Equal("Client has been created mutiple times!", TakeError());
        Assert.Equal("ClientDebugGUI has been created mutiple times!", TakeError());
        Assert.Same(Client, Client.Ins);
        Assert.Empty(second.modulesList);
        second.Object.DestroyNow();
        Assert.Equal(modules, Client.modulesList.Count);
    }

    [Fact]
    public void A_missing_module_is_named_and_left_out()
    {
        var modules = Client.modulesList.Count;
        // The running Client has to go first, or the new one would be turned away as a second
        // root.
        Client.Object.DestroyNow();
        // Kept inactive until the modules and the config name are in place; activating it is the
        // last step, so Client wakes up to a finished tree.
        var root = new SceneObject("Client") { Active = false };
        foreach (var module in Resources.Load<SceneObject>("scenes/Start")!.Components.OfType<ClientModule>())
        {
            // Puts each module on its own object two levels below the root, so the search must
            // look deeper than direct children. ModHero is the one left out.
            if (module is not ModHero)
                new SceneObject("Module", new SceneObject("Group", root.Place).Place).Add(module.GetType());
        }
        root.Add<Client>().ConfigFileName = BuiltContent.Settings;
        root.Active = true;
        Assert.Equal("Client module [GameClient.ModHero] missing!", TakeError());
        Assert.Equal(modules - 1, Client.Ins.modulesList.Count);
        Assert.False(Client.Hero);
    }

    [Fact]
    public void What_was_downloaded_can_not_keep_the_game_from_starting()
    {
        Client.Object.DestroyNow();
        // An unreadable downloaded settings file must be deleted and the built-in settings used,
        // which is seen by the Local environment.
        Files.WriteText("Update/Settings", "rubbish");
        ZorvPlugin.Update.ResManager.Ins.ReadDownloadDir();
        NewRoot();
        Assert.Equal(("Local", false), (Client.Config.Environment, Files.Exists("Update/Settings")));
        TakeError();
    }

    [Fact]
    public void The_modules_read_tables_that_lack_what_only_ours_have()
    {
        // Works on a copy, since the statements below damage the tables for good.
        var file = Path.Combine(App.DataFolder, "Other.db");
        File.Copy(Path.Combine(App.ContentFolder, BuiltContent.Tables), file);
        using (var tables = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Password = BuiltContent.DatabasePassword, Pooling = false }.ToString()))
        {
            tables.Open();
            using var command = tables.CreateCommand();
            // Takes away tables, columns and a row, turns values into null and then rewrites the
            // declared column types in the schema text, which needs writable_schema. For example,
            // a column declared as "Level" int becomes "Level" INTEGER. SQLite's replace is
            // case-sensitive, so the INT written for long is not replaced again.
            command.CommandText = "drop table GuildCampaign; drop table MainTaskDoneTalk; alter table LoadTip drop column Trick; delete from Misc where Key = 'Hero.SkillLevelEffect';"
                + string.Concat(Enumerable.Range(1, 5).Select(n => $"alter table WorldBoss drop column Reward{n}_ID; alter table WorldBoss drop column Reward{n}_Amount;"))
                + "update Guide set Func = null; update Task set GotoViewArgs = null where GotoViewArgs = '';"
                + "pragma writable_schema = on; update sqlite_master set sql = replace(replace(replace(replace(sql, '\" int', '\" INTEGER'), '\" long', '\" INT'), '\" float', '\" REAL'), '\" bool', '\" INT');";
            command.ExecuteNonQuery();
        }
        Client.Network.NowServer = new() { UUID = "1" };
        var database = new DbAccess();
        // Opened only after the editing connection is closed, so the changed schema is read
        // afresh.
        Assert.True(database.OpenFromFile(file, BuiltContent.DatabasePassword));
        foreach (var module in Client.modulesList)
            module.InitData(database);
        database.CloseDB();
    }

    /// <summary>Replaces the real modules with three that record their calls.</summary>
    void Watch()
    {
        Client.modulesList.Clear();
        // The order a, b, c is what the expected strings rely on: starting goes forwards through
        // it, resetting backwards.
        foreach (var name in (string[])["a", "b", "c"])
        {
            var module = Client.Object.Add<Witness>();
            (module.Label, module.Calls) = (name, calls);
            Client.modulesList.Add(module);
        }
        Client.EventMgr.AddSysListener(EventEnum.System_ClientInited, (_, _) => calls.Add("inited"));
    }

    [Fact]
    public void Modules_start_one_a_frame_in_three_passes()
    {
        Watch();
        Client.Config.IsInReview = false;
        Client.SetInfoJson(JObject.Parse("{'Name':'晓'}"));
        Client.StartInit(ends.Add);
        var shown = new List<string>();
        // The limit of 100 frames makes a start that never finishes fail the assertions below
        // instead of hanging.
        for (var frame = 0; ends.Count == 0 && frame < 100; frame++)
        {
            // Read before the frame runs, so the first text is the one StartInit itself put up.
            // Only the last three characters are kept, which turns 100% into 00%.
            shown.Add(GameUI.UI.Load.GetBaseUI<GameUI.LoadingBar>(GameUI.UIType.Load_LoadingBar)!.txtLoading.Value[^3..]);
            Frames();
        }
        Assert.Equal([null], ends);
        Assert.Equal("a.data b.data c.data a.晓 b.晓 c.晓 a.end b.end c.end inited", string.Join(' ', calls));
        // Eleven texts: the opening 10%, one after each of the nine module calls, and the end. The
        // data pass spreads 40 points over three modules (10, 23, 37, 50); the bar drops from 80%
        // to 70% as the last pass begins.
        Assert.Equal("10% 23% 37% 50% 60% 70% 80% 70% 80% 90% 00%", string.Join(" ", shown));
        Assert.True(Client.IsInited);

        // Starting again once inited must not report a second end.
        Client.StartInit(ends.Add);
        Frames(50);
        Assert.Single(ends);
    }

    [Fact]
    public void Listed_resources_are_loaded_ahead_and_kept_until_the_player_signs_out()
    {
        Watch();
        GameUI.LoadingBar.Show("", 0, false, null); // The bar is loaded now, while its templates are still available.
        var folder = Files.FullPath("content");
        Files.WriteText("content/Preloads.xml", "<PreloadResources Paths='UI/One, UI/Missing'/>");
        Files.WriteText("content/UI/One.xml", "<Object/>");
        // The tables must be in the new content folder too, as the start opens them from there
        // after the switch.
        File.Copy(Path.Combine(BuiltContent.Folder, BuiltContent.Tables), Path.Combine(folder, BuiltContent.Tables));
        App.ContentFolder = folder;
        Client.SetInfoJson(new JObject());
        Client.StartInit(ends.Add);
        Frames(50);
        Assert.Equal([null], ends);
        // UI/Missing has no file; it leaves an entry without an object and does not stop the
        // start.
        Assert.Equal(["One", null], Client.Preloads.Select(loaded => (loaded as SceneObject)?.Name));
        Client.Reset();
        Assert.Empty(Client.Preloads);
    }

    /// <summary>
    /// The failing call is noted before it throws, so it is the last one in each expected string.
    /// One case for each pass.
    /// </summary>
    [Theory]
    [InlineData("b.data", "a.data b.data")]
    [InlineData("c.晓", "a.data b.data c.data a.晓 b.晓 c.晓")]
    [InlineData("a.end", "a.data b.data c.data a.晓 b.晓 c.晓 a.end")]
    public void An_error_in_a_module_stops_the_start(string failing, string expected)
    {
        Watch();
        Witness.Failing = failing;
        Client.SetInfoJson(JObject.Parse("{'Name':'晓'}"));
        Client.StartInit(ends.Add);
        Frames(50);
        Assert.Equal(expected, string.Join(' ', calls));
        Assert.Equal(failing, Assert.Single(ends)!.Message);
        Assert.False(Client.IsInited);

        // After a failure, Reset must make a new start possible. The list of ends is not cleared,
        // so the second outcome is at index 1.
        Witness.Failing = "";
        Client.Reset();
        Client.SetInfoJson(new JObject());
        Client.StartInit(ends.Add);
        Frames(50);
        Assert.Null(ends[1]);
    }

    [Theory]
    [InlineData("Nothing.db")]
    [InlineData("Settings.dat")]
    public void Tables_that_can_not_be_opened_stop_the_start(string file)
    {
        // The witnesses show that no module is called when the tables fail to open.
        Watch();
        Client.DbFileName = file;
        Client.StartInit(ends.Add);
        Frames(5);
        Assert.NotNull(Assert.Single(ends));
        Assert.Empty(calls);
        if (file == "Settings.dat")
            TakeError();
    }

    [Fact]
    public void A_new_state_reaches_all_modules_at_once_while_playing()
    {
        Watch();
        // Set by hand to skip the start. From here on SetInfoJson acts at once, without frames:
        // ResetInfo backwards through the modules, then InitInfo forwards.
        Client.Inited = true;
        Client.SetInfoJson(JObject.Parse("{'Name':'晓'}"));
        Assert.Equal("c.forget b.forget a.forget a.晓 b.晓 c.晓", string.Join(' ', calls));

        // Here the exception is logged and not thrown to the caller, and c is never reached.
        Witness.Failing = "b.晓";
        Client.SetInfoJson(JObject.Parse("{'Name':'晓'}"));
        Assert.Contains("b.晓", TakeError());
        Assert.Equal("b.晓", calls[^1]);
    }

    [Fact]
    public void Signing_out_during_the_start_ends_it()
    {
        Watch();
        Client.SetInfoJson([]);
        Client.StartInit(ends.Add);
        // Two frames leave the start unfinished. The calls made by Reset itself are cleared, so
        // anything noted later would come from a start still running.
        Frames(2);
        Client.Reset();
        calls.Clear();
        Frames(50);
        Assert.Empty(calls);
        Assert.Empty(ends);
    }

    [Fact]
    public void Signing_out_empties_the_last_module_first()
    {
        Watch();
        Client.Inited = true;
        Client.Reset();
        // All modules forget the player's state before any of them closes its data.
        Assert.Equal("c.forget b.forget a.forget c.close b.close a.close", string.Join(' ', calls));
        Assert.False(Client.IsInited);
    }

    public override void Dispose()
    {
        // The field is static and outlives this test, so a leftover value could make a witness
        // throw in the next one.
        Witness.Failing = "";
        base.Dispose();
    }

    sealed class Witness : ClientModule
    {
        public static string Failing = "";
        public string Label = "";
        public List<string> Calls = [];

        void Note(string call)
        {
            Calls.Add($"{Label}.{call}");
            if (Calls[^1] == Failing)
                throw new InvalidOperationException(Failing);
        }

        /// <summary>
        /// Reading a row proves that the database handed over is open and filled; otherwise
        /// "nothing" would spoil the expected string.
        /// </summary>
        public override void InitData(DbAccess db) => Note(db.ReadFullTable("Misc").Read() ? "data" : "nothing");
        public override void InitInfo(JObject json) => Note(json["Name"].OptString());
        public override void InitEnd() => Note("end");
        public override void ResetData() => Note("close");
        public override void ResetInfo() => Note("forget");
    }
}
