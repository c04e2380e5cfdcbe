namespace GameUI;

/// <summary>Congratulates the player on a new level. It asks for no press, because the rewards of the level follow.</summary>
public sealed class TeamUpDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_TeamUp, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Misc/TeamUpDialog"]);

    const float SecondsShown = 3;

    public Text labTeamLevelBefore;
    public Text labTeamLevelAfter;
    public Text labMaxHeroLevelBefore;
    public Text labMaxHeroLevelAfter;

    /// <summary>The row of the two labels above. Below level 10 the limit does not rise.</summary>
    public SceneObject goMaxHeroLevel;

    [PerAccount] static PlayerLevelState? risenFrom;

    DelayedCall? passing;

    static bool IsStoryOn => UI.Help.CurrentHelp is UIType.Help_StoryGuide or UIType.Help_MainStory || Client.Script.IsScriptRunning;

    /// <summary>
    /// Shows the rise when nothing else is going on, together with those that follow meanwhile. When only the level has risen, the dialog with
    /// its rewards tells it.
    /// </summary>
    internal static void Greet(PlayerLevelState oldState)
    {
        if (IsStoryOn || Client.Me.DumpState().MaxHeroLevel <= oldState.MaxHeroLevel)
            return;
        if (!UI.EventMgr.Greetings.Has(Greeting.NewLevel))
            risenFrom = oldState;
        UI.EventMgr.Greetings.Add(Greeting.NewLevel, () => Show(risenFrom!, Client.Me.DumpState()));
    }

    /// <summary>Shows nothing while a story or a script is running.</summary>
    public static void Show(PlayerLevelState oldState, PlayerLevelState newState)
    {
        if (IsStoryOn)
            return;

        // A second rise while the dialog is open must not put it on the stack twice.
        if (UI.Dialog.CurrentDialog == ThisInfo.Type && UI.Dialog.GetBaseUI<TeamUpDialog>(ThisInfo.Type) is { } open)
            open.SetData(oldState, newState);
        else
            UI.Dialog.ShowUI<TeamUpDialog>(ThisInfo, dialog => dialog.SetData(oldState, newState));
    }

    public void SetData(PlayerLevelState oldState, PlayerLevelState newState)
    {
        AudioController.Instance.PlayUISfx(AudioName.Audio_Team_Up);
        labTeamLevelBefore.Value = $"{oldState.Level}";
        labTeamLevelAfter.Value = $"{newState.Level}";
        labMaxHeroLevelBefore.Value = $"{oldState.MaxHeroLevel}";
        labMaxHeroLevelAfter.Value = $"{newState.MaxHeroLevel}";
        goMaxHeroLevel.Active = newState.MaxHeroLevel > oldState.MaxHeroLevel;
        passing?.Cancel();
        passing = CallLater(Pass, SecondsShown);
    }

    static void Pass()
    {
        if (UI.Dialog.CurrentDialog != ThisInfo.Type)
            return;
        Greetings.GuardPresses();
        UI.Dialog.CloseUI();
    }
}
