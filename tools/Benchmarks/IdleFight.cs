/*
 * Measures the idle fight in one continuous session: the time and allocation of a frame, the same
 * fight behind the world map, and the growth of the heap over eight hours of game time. SignIn and
 * Play also serve other benchmarks: SignIn gives an opened client a small player state, and Play
 * advances the game without a server.
 */
using Game;
using GameClient;
using GameUI;
using ZorvPlugin.Data.Json;

namespace Benchmarks;

/// <summary>The idle fight behind its board, which players leave running all day.</summary>
sealed class IdleFight : IBenchmark
{
    const int Hours = 8;

    /// <summary>The long run takes steps as a slow machine would.</summary>
    const float LongStep = 1 / 20f;

    public IEnumerable<Row> Run()
    {
        var client = Fights.Open();
        Client.Analytics.Active = false;
        SignIn(client);
        Client.Campaign.Team.SetHeros([.. Fights.Team(1053)]);
        Client.Campaign.StartGame(null);
        AdventurePlayBoard.Show();
        // Two minutes of play come first, so that loading and first uses do not weigh on the
        // frames measured below.
        Play(120, 1 / 60f);

        var frame = () => GameLoop.RunFrame(1 / 60f);
        yield return new("a frame of the idle fight with its board: logic and layout", $"{Program.Time(frame, 1800, 3) * 1000:0} µs", "1000 µs");
        // Each frame is measured by itself and the results are sorted, so bytes[900] is the
        // median. A few frames with large allocations raise the average but hardly the median.
        var bytes = Enumerable.Range(0, 1800).Select(_ => Program.Bytes(frame, 1, warmUp: 0)).Order().ToList();
        yield return new("… allocated by a steady frame, and on average", $"{bytes[900]} / {bytes.Average():0} bytes", "0 bytes");

        AdventureWorldBoard.Show();
        Play(1, 1 / 60f);
        yield return new("behind the world map: cameras that draw it", $"{(QarnCamera.Instance.Cam.Active ? 1 : 0)}", "0");
        yield return new("behind the world map: a frame", $"{Program.Time(frame, 1800, 3) * 1000:0} µs", "1000 µs");

        UI.Dialog.CloseUI();
        // Twenty minutes of game time let caches and pools fill before the heap is first read.
        Play(1200, LongStep);
        var before = GC.GetTotalMemory(true);
        var waves = 0;
        Client.EventMgr.AddListener(EventEnum.GameScene_EndWave, (_, _) => waves++);
        // 28800 s in steps of a twentieth of a second are about 576,000 frames.
        Play(Hours * 3600, LongStep);
        yield return new($"growth of the heap in {Hours} hours, {waves} waves", $"{(GC.GetTotalMemory(true) - before) / 1024} kB", "about 0");
        client.Object.DestroyNow();
    }

    /// <summary>
    /// Needs a client from Fights.Open, which sets NowServer. Inited is set last, when all modules
    /// have their state.
    /// </summary>
    internal static void SignIn(Client client)
    {
        var state = JObject.Parse("""
            {"Player": {"ID": "1_1", "Nickname": "晓舟", "Level": 60, "AvatarID": 8001, "FrameID": 31900, "DefaultRoleID": 8001001},
             "Today": {}, "Campaign": {"NowHook": 1053, "ClearLevel": 1053}}
            """);
        Client.Network.NowServer!.URL = "ws://127.0.0.1:9";
        Client.DataPack.InitPack();
        foreach (var module in client.modulesList)
            module.InitInfo(state);
        client.Inited = true;
    }

    /// <summary>There is no server, so what is asked of it is thrown away.</summary>
    internal static void Play(float seconds, float step)
    {
        // The number of frames is cut to a whole one, so a remainder shorter than a step is not
        // played. Play(Step, Step) runs one frame.
        for (var frames = (int)(seconds / step); frames > 0; frames--)
        {
            GameLoop.RunFrame(step);
            Client.DataPack.RemovePack(static _ => true);
        }
    }
}
