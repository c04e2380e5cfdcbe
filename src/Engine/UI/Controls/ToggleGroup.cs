namespace Engine;

/// <summary>Toggles of which one is on.</summary>
public sealed class ToggleGroup : Component
{
    internal List<Toggle> Toggles { get; } = [];

    public bool MayBeNone { get; set; }

    /// <summary>Shown while no toggle is on.</summary>
    public SceneObject? OffMark { get; set; }
    public bool AnyOn => Chosen;

    public Toggle? Chosen
    {
        get
        {
            foreach (var toggle in Toggles)
                if (toggle && toggle.On)
                    return toggle;
            return null;
        }
    }

    /// <summary>Switches all toggles off, even if the group requires one to be on.</summary>
    public void AllOff()
    {
        var mayBeNone = MayBeNone;
        MayBeNone = true;
        SwitchOthersOff(null);
        MayBeNone = mayBeNone;
    }

    /// <summary>Whether the toggle is the last one on in a group that requires one.</summary>
    internal bool Needs(Toggle toggle)
    {
        if (MayBeNone)
            return false;
        foreach (var other in Toggles)
            if (other && other != toggle && other.On)
                return false;
        return true;
    }

    /// <summary>Handlers may add and take away toggles meanwhile.</summary>
    internal void SwitchOthersOff(Toggle? kept)
    {
        Toggles.RemoveAll(static toggle => !toggle);
        for (var i = 0; i < Toggles.Count; i++)
            if (Toggles[i] != kept)
                Toggles[i].On = false;
    }
}
