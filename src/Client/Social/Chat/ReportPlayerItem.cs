namespace GameUI;

/// <summary>A reason that the report dialog offers.</summary>
public sealed class ReportPlayerItem : Component
{
    public Toggle togSelect;

    /// <summary>Its text is also what is sent.</summary>
    public Text txtDesc;
}
