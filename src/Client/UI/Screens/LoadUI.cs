namespace GameUI;

/// <summary>A page of the way into the game: update, login, choice of the server, loading. One at a time.</summary>
public abstract class LoadUI : BaseUI
{
    protected override UIModule Layer => UI.Load;
}
