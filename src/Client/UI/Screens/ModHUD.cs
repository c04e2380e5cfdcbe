namespace GameUI;

/// <summary>The layer of a battle's bars and numbers, shown and hidden as a whole.</summary>
public class ModHUD() : UIModule(0)
{
    /// <summary>Shows the layer, but only while a battle is on the screen.</summary>
    public void ShowUI()
    {
        if (GameUIInterface.IsInGameSight)
            Object.Active = true;
    }

    public override void CloseUI() => Object.Active = false;
}
