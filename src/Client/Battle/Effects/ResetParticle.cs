namespace Game;

/// <summary>Leaves no particles for the next use.</summary>
public class ResetParticle : Component
{
    public Particles particle;

    protected override void OnDisabled() => particle.Clear();
}
