namespace GameUI;

/// <summary>A page of the load layer: update, login, server list or loading. Only one shows at a time.</summary>
public abstract class LoadUI : BaseUI
{
    protected override UIModule Layer => UI.Load;
}
