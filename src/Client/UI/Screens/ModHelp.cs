namespace GameUI;

/// <summary>The layer of guides and stories.</summary>
public class ModHelp() : SingleUIModule(4)
{
    public UIType CurrentHelp => Current;

    public override void ClearUI()
    {
        CloseUI();
        base.ClearUI();
    }
}
