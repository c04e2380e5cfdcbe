namespace Game;

/// <summary>Clears the particles before the object is reused.</summary>
public class ResetParticle : Component
{
    public Particles particle;

    protected override void OnDisabled() => particle.Clear();
}
