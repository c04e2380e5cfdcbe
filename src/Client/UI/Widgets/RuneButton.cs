namespace GameUI;

/// <summary>Shows a number of its stars in an arc.</summary>
public class RuneButton : Component
{
    public int index;
    public List<SceneObject> stars = [];

    /// <summary>Below 0 the arc hangs under the middle.</summary>
    public float radius = -39;

    /// <summary>Degrees from one star to the next.</summary>
    public float angle = 30;

    public void SetStarLayout(int count)
    {
        IniStars();
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(((count - 1) / 2f - i) * angle * Maths.ToRadians);
            stars[i].Active = true;
            stars[i].Place.LocalPosition = new Vector3(sin, cos) * radius;
        }
    }

    public void IniStars()
    {
        foreach (var star in stars)
            star.Active = false;
    }
}
