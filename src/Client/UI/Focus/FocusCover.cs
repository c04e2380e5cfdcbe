namespace GameUI;

/// <summary>Marks what covers the controls and has none of its own. The focus mark hides meanwhile.</summary>
public sealed class FocusCover : Component
{
    static readonly List<FocusCover> shown = [];

    /// <summary>The seconds until the cover can be seen.</summary>
    public float Delay;

    float age;

    public static bool IsShown => shown.Exists(static cover => cover.age >= cover.Delay);

    protected override void OnEnabled()
    {
        age = 0;
        shown.Add(this);
    }

    protected override void OnDisabled() => shown.Remove(this);
    protected override void OnFrame() => age += Time.RealDelta;
}
