namespace GameUI;

/// <summary>The particles of an effect that play and stop together.</summary>
public class UIEffect_Particle_Set : Component
{
    public List<Particles> particles = [];

    public bool isPlaying => particles.Exists(static system => system.Playing);

    public void PlayAll()
    {
        foreach (var system in particles)
            system.Play();
    }

    public void StopAll()
    {
        foreach (var system in particles)
            system.Stop();
    }
}
