namespace Game;

/// <summary>Lets particles run backwards to their beginning.</summary>
public class ParticleFadeout : Component
{
    public Particles[] PartiSys = [];
    public float TotalTime;

    bool flag;

    /// <param name="time">Where in their life they turn round.</param>
    public void StartFade(float time) => (TotalTime, flag) = (time, true);

    /// <summary>With a seed they are the same each time they are worked out.</summary>
    protected override void OnEnabled()
    {
        foreach (var particles in PartiSys)
            particles.Seed = RandomStream.Looks.Range(1, 10);
    }

    protected override void OnFrame()
    {
        if (!flag)
            return;
        flag = TotalTime > 0;
        if (!flag)
            return;
        TotalTime -= Time.Delta;
        foreach (var particles in PartiSys)
            particles.Simulate(MathF.Max(TotalTime, 0), afresh: true);
    }
}
