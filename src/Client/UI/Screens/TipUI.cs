namespace GameUI;

/// <summary>A short message or a cover above everything else. Several may show at a time.</summary>
public abstract class TipUI : BaseUI
{
    protected override UIModule Layer => UI.Tip;
}
