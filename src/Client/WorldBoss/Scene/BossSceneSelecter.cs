using GameUI;

namespace Game;

/// <summary>Switches the boss's scene between the introduction, which a player sees once, and the fight.</summary>
public class BossSceneSelecter : Singleton<BossSceneSelecter>
{
    const string SeenKey = "BossCGReaded";
    const float FadeSeconds = 1.5f;

    public SceneObject cgSceneObj;

    /// <summary>Holds the fight's manager. It stays off until the screen exists, because the mode looks for the screen only once.</summary>
    public SceneObject gameSceneObj;

    public static bool isBossCGReaded => Preferences.GetText(SeenKey) == "true";

    public static void SetBossCGReaded()
    {
        Preferences.Set(SeenKey, "true");
        Preferences.Save();
    }

    protected override void OnStarted()
    {
        if (isBossCGReaded)
            EnterGameScene();
        else
            EnterCGScene();
    }

    public void EnterGameScene() => WorldBossPlayBoard.Show(() =>
    {
        cgSceneObj.Active = false;
        gameSceneObj.Active = true;
        MainUICameraFade.instance?.FadeIn(Color.Black, FadeSeconds);
    });

    public void EnterCGScene()
    {
        UI.Dialog.CloseUI();
        gameSceneObj.Active = false;
        cgSceneObj.Active = true;
    }
}
