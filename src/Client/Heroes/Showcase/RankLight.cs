namespace GameUI;

/// <summary>Lights that climb through the colours of the ranks, up to that of a hero who has not stepped out yet.</summary>
public sealed class RankLight : Component
{
    /// <summary>The colour of each rank, the lowest first. Each light keeps its own transparency.</summary>
    static readonly Color[] colors = [.. "#8FF5E2 #A9E8A0 #4FB4FF #D070FF #FFB63A #FF5A3A".Split(' ').Select(Color.Parse)];

    public List<Image> lights = [];

    /// <summary>Swells with each new colour.</summary>
    public TweenScale swell;

    /// <summary>Seconds between two colours.</summary>
    public float step = .2f;

    int rank, shown;
    float passed;

    public void Climb(int rank)
    {
        this.rank = Math.Clamp(rank, 1, colors.Length);
        passed = 0;
        Show(1);
    }

    protected override void OnFrame()
    {
        if (shown >= rank)
            return;
        passed += Time.Delta;
        if (passed < step)
            return;
        passed -= step;
        Show(shown + 1);
        swell.Replay();
    }

    void Show(int rank)
    {
        shown = rank;
        foreach (var light in lights)
            light.Color = colors[rank - 1].WithAlpha(light.Color.A);
    }
}
