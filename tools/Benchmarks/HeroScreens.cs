/*
 * Measures opening and sorting the hero list, and the memory kept after turning through the hero
 * board. SignIn prepares a client without a server: it loads the static tables, then the account
 * state that Collector makes with the server's own classes. The screens are then driven by direct
 * calls, with Frames running the game loop so that they can settle.
 */
using GameClient;
using GameUI;
using Server;
using Server.Game;
using ZorvPlugin.Data.Json;
using ZorvPlugin.Data.SQLite;

namespace Benchmarks;

/// <summary>The hero list and the hero board of a player with 500 heroes.</summary>
sealed class HeroScreens : IBenchmark
{
    const int HeroCount = 500;

    public IEnumerable<Row> Run()
    {
        SignIn();
        UI.Dialog.DialogStack.Push(new(UIType.Dialog_MainMenu_Main));
        Frames(1);

        // All cells at once: the list usually spreads them over frames, which would hide their cost.
        Resources.Load<SceneObject>("UI/Dialog/Character/HeroListBoard")!.GetBelow<LoopListContent>(hidden: true)!.IsIEnumerator = false;
        var opening = Program.Time(() =>
        {
            HeroListBoard.Show();
            Frames(2);
            UI.Dialog.CloseUI();
        }, 5);
        yield return new($"opening a list of {HeroCount} heroes", $"{opening:0.0} ms", "100 ms");

        HeroListBoard.Show();
        var entries = HeroListBoard.instance!.Object.GetAllBelow<HeroSortType>(hidden: true);
        var sorted = 0;
        // Each call moves on to the next sort button and wraps round at the end, so with several
        // buttons no sort repeats the one before it.
        var sorting = Program.Time(() =>
        {
            HeroListBoard.instance.BtnSortByType(entries[++sorted % entries.Count]);
            Frames(2);
        }, 10);
        yield return new("sorting it", $"{sorting:0.0} ms", "100 ms");

        CharacterBoard.Show(null);
        // The first pass loads whatever the board keeps for good. Only what a second pass over the
        // same heroes adds counts as growth.
        var before = MemoryAfterTurningThroughAll();
        var growth = MemoryAfterTurningThroughAll() - before;
        // The second reading can be lower than the first, so a negative growth is shown as 0.
        yield return new("turning from hero to hero: memory kept", $"{Math.Max(0, growth) / HeroCount} bytes", "100 bytes");
    }

    static long MemoryAfterTurningThroughAll()
    {
        foreach (var hero in Client.Me.GetMyHeros())
        {
            CharacterBoard.instance!.SetInfo(hero);
            CharacterBoard.instance.ShowNowPage();
            Frames(3);
        }
        // A full collection comes first, so garbage that merely awaits collection is not counted.
        return GC.GetTotalMemory(forceFullCollection: true);
    }

    static void SignIn()
    {
        Client.StartsByItself = false;
        var client = Resources.Load<SceneObject>("scenes/Start")!.Clone().Get<Client>()!;
        Client.Analytics.Active = false;
        Client.Network.NowServer = new() { UUID = "1", URL = "ws://127.0.0.1:9", Tag = "晓钟" };
        Client.DataPack.InitPack();

        var database = new DBUtil(client.DbFileName, BuiltContent.DatabasePassword, false);
        database.Open();
        client.modulesList.ForEach(module => module.InitData(database.dbAccess));
        database.Close();
        var state = JObject.Parse(Collector());
        // The modules take the player's state only after InitData has given them the static
        // tables.
        client.modulesList.ForEach(module => module.InitInfo(state));
        // Throws away what the modules have queued for the server, since none will answer.
        Client.DataPack.RemovePack(_ => true);
    }

    /// <summary>The state of the account "grown", filled up with heroes of every kind.</summary>
    static string Collector()
    {
        using var storage = new Storage(new SaveFiles(Directory.CreateTempSubdirectory("collector").FullName, _ => { }));
        var tables = new Tables(new ContentFiles(BuiltContent.Folder));
        var player = new World(storage, tables, _ => { }, TimeProvider.System, new Random(1)).Enter(Zone.All[0], 1, Accounts.Grown);
        var heroes = player.State.Object("Hero");
        var kinds = tables["HeroField"];
        // Goes round the kinds until the account holds enough heroes. Kind 8001 gives 8001001 in
        // the first round and 8001002 in the second. Heroes that the account already has are kept
        // and do not raise the count, so the loop watches the count and not i.
        for (var i = 0; heroes.Count < HeroCount; i++)
        {
            var id = kinds[i % kinds.Count].ID * 1000 + 1 + i / kinds.Count;
            heroes[id.Key()] ??= Server.Game.Heroes.Make(tables, id, level: 1 + i % 60);
        }
        player.CheckRooms();
        return player.State.ToJsonString();
    }

    static void Frames(int count)
    {
        for (var i = 0; i < count; i++)
            GameLoop.RunFrame(1 / 60f);
    }
}
