namespace GameUI;

/// <summary>Marks what covers the whole picture and has no controls. The focus mark hides meanwhile, since its control can't be seen.</summary>
public sealed class FocusCover : Component
{
    static int shown;

    public static bool IsShown => shown > 0;

    protected override void OnEnabled() => shown++;
    protected override void OnDisabled() => shown--;
}
