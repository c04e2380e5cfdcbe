namespace Game;

/// <summary>Records the materials that an author has given to a particle system; it does nothing in the game.</summary>
public class MulMatParticle : Component
{
    public Material[] mats = [];
}
