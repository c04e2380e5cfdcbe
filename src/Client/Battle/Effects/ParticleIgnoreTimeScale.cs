/*
 * Pauses the system's own playback and advances it by Time.RealDelta each frame instead. Without
 * an assigned particle it takes the one on its own object, and with none it does nothing. On
 * disabling, a system that PlaysWhenShown is set playing by itself again.
 */
namespace Game;

/// <summary>Runs particles in real time, even while the game is paused.</summary>
public class ParticleIgnoreTimeScale : Component
{
    public Particles? particle;

    protected override void OnCreated()
    {
        if (!particle)
            particle = Object.Get<Particles>();
    }

    protected override void OnEnabled()
    {
        if (particle && !particle.Stopped)
            particle.Pause();
    }

    protected override void OnDisabled()
    {
        if (particle && particle.PlaysWhenShown)
            particle.Play();
    }

    protected override void OnFrame()
    {
        if (particle && !particle.Stopped)
            particle.Simulate(Time.RealDelta);
    }
}
