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
