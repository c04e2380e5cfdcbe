namespace Engine;

/// <summary>Toggles of which one is on.</summary>
public sealed class ToggleGroup : Component
{
    public bool MayBeNone { get; set; }
    public bool AnyOn => throw new NotImplementedException();
    public Toggle? Chosen => throw new NotImplementedException();
    public void AllOff() => throw new NotImplementedException();
}
