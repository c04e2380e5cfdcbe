namespace Engine;

/// <summary>Cuts the widgets below to its own rectangle, hits included.</summary>
public sealed class ClipArea : Component
{
    public Rect WorldArea => throw new NotImplementedException();
}
