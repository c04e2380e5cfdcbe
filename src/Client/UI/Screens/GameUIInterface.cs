using System.Collections;
using GameClient;
using ZorvPlugin.Update;

namespace GameUI;

/// <summary>What modules and battles ask of the interface that crosses several screens.</summary>
public class GameUIInterface : Component
{
    /// <summary>A battle is on the screen.</summary>
    public static bool IsInGameSight => UI.Ins && UI.Dialog &&
        UI.Dialog.CurrentMenu is UIType.Menu_AdventurePlay or UIType.Menu_ArenaPlay or UIType.Menu_TrialsPlay or UIType.Menu_FightBoss;

    public void LoadSceneAsync(string sceneName) => UResources.ReqSceneAsync(sceneName, found =>
    {
        if (found)
            Scenes.LoadInBackground(sceneName);
        else if (Client.Config.IsLogEnable)
            Log.Error($"Load Scence:{sceneName} Fail!");
    });

    public void LoadScene(string sceneName)
    {
        UResources.ReqScene(sceneName);
        Scenes.Load(sceneName);
    }

    /// <summary>Covers the game until the scene of a fight is there.</summary>
    public void EnterGameScene()
    {
        LoadingBar.Show(Client.Guide.GetTip(), null);
        UI.HUD.ShowUI();
    }

    /// <summary>The scene is there.</summary>
    public void StartGame(Action? onDone)
    {
        LoadingBar.IsLoaded = true;
        onDone?.Invoke();
    }

    public void ShowVictory() => LeaveFight();
    public void ShowDefeat() => LeaveFight();
    public void ShowTimeUp() => LeaveFight();

    static void LeaveFight()
    {
        Time.Scale = 1;
        UI.HUD.CloseUI();
    }

    /// <summary>Back to the city and its menu.</summary>
    public void LoadMainMenu(Action? OnDone = null)
    {
        StartRoutine(Load());

        IEnumerator Load()
        {
            yield return Wait.Seconds(.1f);
            UI.Dialog.BackToMainMenu(new UIStack(UIType.Dialog_MainMenu_Main));
            OnDone?.Invoke();
        }
    }

    public void UIBackTo(UIStack stack) => UI.Dialog.UIBackTo(stack);
}
