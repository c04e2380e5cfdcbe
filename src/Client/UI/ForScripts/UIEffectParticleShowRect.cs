/*
 * Checks each live particle late in the frame against the rectangle between two corner places, and
 * clears the colour of those outside. SetDepth hands a depth on to the same particle systems.
 */
namespace GameUI;

/// <summary>Takes particles out of sight when they leave a rectangle.</summary>
public class UIEffectParticleShowRect : Component
{
    public List<Particles> ParticleList = [];

    /// <summary>The rectangle's corners in the world.</summary>
    public Place? topLeft, bottomRight;

    protected override void OnLateFrame()
    {
        if (!topLeft || !bottomRight)
            return;
        var (from, to) = (topLeft.Position, bottomRight.Position);
        foreach (var system in ParticleList)
        {
            var at = system.Place.Position;
            foreach (ref var particle in system.Live)
            {
                // Only the system's position is added; its rotation and scale don't enter into the
                // check.
                var (x, y) = (particle.Position.X + at.X, particle.Position.Y + at.Y);
                // Y grows upwards: with corners at (0, 10) and (20, 0), a particle at y 12 is
                // hidden.
                if (x < from.X || x > to.X || y < to.Y || y > from.Y)
                    particle.Color = default;
            }
        }
    }

    public void SetDepth(int d)
    {
        foreach (var system in ParticleList)
            CommonRenderQ.Draw(system, d);
    }
}
