namespace GameUI;

/// <summary>Leaves the fight for the screen where it was chosen.</summary>
public class BackToLevelInfoButton : Component, IPointerClick
{
    public SceneObject? groButton;

    protected override void OnEnabled() => CheckEnable();

    /// <summary>After a fight the way back is offered only where the player can fight again.</summary>
    public void CheckEnable()
    {
        if (!groButton || UI.Dialog.CurrentDialog == UIType.Dialog_Pause)
            return;
        if (Client.Game.Mode == GameMode.Trial)
            groButton.Active = Client.Game.MapInfo is TrialInfo { CanEnter: true };
        else if (Client.Game.Mode is not (GameMode.Campaign or GameMode.WorldBoss))
            groButton.Active = false;
    }

    public void EnableButtonScale()
    {
        if (Object.Get<PressScale>() is { } scale)
            scale.Active = true;
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (Client.Game.Mode == GameMode.Trial && TrialsPlayPage.instance is { } trial)
        {
            PauseDialog.Resume();
            trial.Leave();
        }
        else
            UI.Interface.ExitGame(UIBackType.Retry);
    }
}
