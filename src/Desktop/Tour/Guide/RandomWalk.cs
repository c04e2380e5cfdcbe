using GameClient;
using GameUI;
using Server.Game;

namespace Desktop.Tour;

/// <summary>Taps whatever shows, as an impatient player would. The same seed takes the same way.</summary>
/// <param name="troublePercent">The share of requests that the server refuses or cuts off.</param>
sealed class RandomWalk(int seed, int steps, int troublePercent) : IFeature
{
    /// <summary>Game seconds in which something must become tappable again; a lost request takes 20.</summary>
    const float LongestWait = 180;

    static readonly Key[] keys = [Key.Left, Key.Right, Key.Up, Key.Down, Key.Return, Key.Escape];
    static readonly string[] words = ["", "1", "99999999999", "-3", "阿福", "XIAOZHONG", "<color=red>", "晓城的桃花一年比一年开得早，茶楼里的人也一年比一年多"];

    readonly Random chance = new(seed);
    readonly Random serverChance = new(seed);

    /// <summary>How often each control was tapped: the rarely tapped ones are preferred, so that the walk gets far.</summary>
    readonly Dictionary<string, int> taps = [];

    public void Walk(Guide guide)
    {
        guide.RandomTrouble = () => serverChance.Next(100) >= troublePercent ? Trouble.None : serverChance.Next(4) == 0 ? Trouble.CutOff : Trouble.Refused;
        for (var step = 1; step <= steps; step++)
        {
            guide.Step = $"step {step} of --random {seed}";
            Act(guide);
            guide.Frames(chance.Next(4) == 0 ? chance.Next(1, 6) : chance.Next(10, 40));
            if (!Client.IsInited)
                guide.Recover();
        }
        guide.RandomTrouble = null;
        guide.AwaitAnswers();
    }

    void Act(Guide guide)
    {
        if (Scenes.Find<NoticeTip>() is { } notice && notice.labText.Value.Contains("退出游戏"))
        {
            notice.NoButton();
            return;
        }

        List<(SceneObject Object, Vector2 Point)> targets = [];
        for (var end = Time.RealNow + LongestWait; (targets = Guide.Tappable()).Count == 0; guide.Frames(20))
            if (Time.RealNow > end)
                throw new WalkFailure($"Nothing could be tapped for {LongestWait} s.");

        var (target, point) = targets.MinBy(one => (taps.GetValueOrDefault(KeyOf(one.Object)) + 1) * chance.NextDouble());
        switch (chance.Next(20))
        {
            case 0:
                guide.Swipe(point, new(chance.Next(App.Width), chance.Next(App.Height)));
                break;
            case 1:
            case 2 or 3 or 4 when App.Television:
                guide.Strike(keys[chance.Next(keys.Length)]);
                break;
            default:
                taps[KeyOf(target)] = taps.GetValueOrDefault(KeyOf(target)) + 1;
                guide.Step += $", tap on {KeyOf(target)}";
                guide.Press(point);
                if (target && target.Get<TextInput>())
                    Input.Feed(words[chance.Next(words.Length)]);
                break;
        }
    }

    static string KeyOf(SceneObject control) => $"{Sight.PathOf(control)} {Sight.NameOf(control)}";
}
