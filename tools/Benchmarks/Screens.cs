using GameClient;
using GameUI;

namespace Benchmarks;

/// <summary>The way into screens, and the city at rest.</summary>
sealed class Screens : IBenchmark
{
    public IEnumerable<Row> Run()
    {
        Client.StartsByItself = false;
        Resources.Load<SceneObject>("scenes/Start")!.Clone();
        Client.Analytics.Active = false;
        UI.Dialog.DialogStack.Push(new(UIType.Dialog_MainMenu_Main));
        GameLoop.RunFrame(1 / 60f);

        Open(() => CommonRuleDialog.Show("规则", "先到先得。")); // Pictures and letters that all dialogs share.
        yield return new("opening a dialog for the first time", $"{Program.Time(() => Open(() => TextInputDialog.Show("", null, "留言")), 1, 0):0.0} ms", "100 ms");
        yield return new("opening it again", $"{Program.Time(() => Open(() => TextInputDialog.Show("", null, "留言")), 20):0.0} ms", "16 ms");

        var frame = () => GameLoop.RunFrame(1 / 60f);
        yield return new("a frame of the city: logic and layout", $"{Program.Time(frame) * 1000:0} µs", "1000 µs");
        yield return new("a frame of the city: allocated", $"{Program.Bytes(frame)} bytes", "0 bytes");
    }

    /// <summary>Until it has been laid out, and back.</summary>
    static void Open(Action show)
    {
        show();
        GameLoop.RunFrame(1 / 60f);
        UI.Dialog.CloseUI();
        GameLoop.RunFrame(1 / 60f);
    }
}
