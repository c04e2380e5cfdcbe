namespace GameUI;

/// <summary>The camera of the picture behind menus. Without it the city stays covered.</summary>
public sealed class MenuBackGroundCamera : Singleton<MenuBackGroundCamera>
{
    public float InitialPosX = 109;

    /// <summary>Menus blur what lies behind them, so the bars of a battle may stay.</summary>
    public bool isBlur;

    protected override void OnStarted() => Place.Position = Place.Position with { X = InitialPosX };

    public void ShowBlur()
    {
        if (!isBlur)
            UI.HUD.CloseUI();
    }

    public void HideBlur()
    {
        if (isBlur)
            UI.HUD.ShowUI();
    }
}
