namespace Game;

/// <summary>Plays particles backwards to their start.</summary>
public class ParticleFadeout : Component
{
    public Particles[] PartiSys = [];
    public float TotalTime;

    bool flag;

    /// <param name="time">The simulation time from which they play backwards.</param>
    public void StartFade(float time) => (TotalTime, flag) = (time, true);

    /// <summary>A fixed seed gives the same particles each time they are simulated.</summary>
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
