namespace Tz4;

/// <summary>Shows the average frame rate on a label: red below 10, yellow below 30.</summary>
public sealed class ShowFPSOnPlaxoCanvas : Component
{
    public float updateInterval = .5f;
    public Text text;

    float accum, timeleft;
    int frames;

    protected override void OnStarted() => timeleft = updateInterval;

    protected override void OnFrame()
    {
        if (Time.Delta <= 0) // The game is paused.
            return;
        timeleft -= Time.Delta;
        accum += Time.Scale / Time.Delta;
        frames++;
        if (timeleft > 0)
            return;
        var average = accum / frames;
        text.Value = $"fps:{average:F2}";
        text.Color = average < 10 ? Color.Red : average < 30 ? Color.Yellow : Color.Green;
        accum = 0;
        frames = 0;
        timeleft = updateInterval;
    }
}
