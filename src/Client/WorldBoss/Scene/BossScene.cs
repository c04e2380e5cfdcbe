namespace Game;

/// <summary>How the world boss, the light on his court and the view of them are while his life bar has one of its colours.</summary>
public class BossScene : Component
{
    /// <summary>Degrees by which the view has gone round the court.</summary>
    public float Round;

    /// <summary>What he wears and holds, written as in a line of <c>figures/looks/</c>. All his weapons are poles, so that he can change them in mid-swing.</summary>
    public string Wears = "";

    /// <summary>What glows on the ground around him and at the edge of the sky, and how hard the wind blows.</summary>
    public Color Glow = new(0, 0, 0, 0);
    public float Storm;

    /// <summary>The sky at the horizon, with the strength of all three, and above, and what the terrace is multiplied with.</summary>
    public Color SkyLow = new(0, 0, 0, 0), SkyTop, Land = Color.White;
    internal Gloom Gloom => new(SkyLow, SkyTop, Land);

    /// <summary>Seconds after which light runs through the joints of the court again, or 0.</summary>
    public float Beat;
}
