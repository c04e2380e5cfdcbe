namespace Game;

/// <summary>Holds back particles until the newly shown object has been moved into position.</summary>
public class DelayDistanceParticle : Component
{
    public Particles? particle;

    float originEmitRate;
    Countdown wait;

    protected override void OnCreated()
    {
        if (!particle)
            particle = Object.Get<Particles>();
    }

    protected override void OnEnabled()
    {
        originEmitRate = particle!.Rate;
        particle.Rate = 0;
        wait.Start(.5f);
    }

    protected override void OnFrame()
    {
        if (wait.Ends())
            particle!.Rate = originEmitRate;
    }

    protected override void OnDisabled() => particle!.Rate = originEmitRate;
}
