/*
 * Show passes the delay and the name through a static value, from which SetData copies them into
 * the dialog. The button closes the dialog and then has BossSceneSelecter enter the game scene.
 */
using Game;

namespace GameUI;

/// <summary>Lies over the boss's introduction, and shows the name and the way on at its end.</summary>
public sealed class WorldBossNameBoard : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_BossName, ["UI/Dialog/WorldBoss/WorldBossNameBoard"]) { SortIndex = 0 };

    static readonly Purpose<(float Delay, string Name)> introduction = new((20, ""));

    public Text nameText;
    public SceneObject latershowObject;

    float timeDelay;

    public static void Show(float timeDelay, string name) => UI.Dialog.ShowUI<WorldBossNameBoard>(ThisInfo, () => introduction.Value = (timeDelay, name));

    public override void SetData() => SetName(introduction.Value.Delay, introduction.Value.Name);

    public void SetName(float timeDelay, string name)
    {
        this.timeDelay = timeDelay;
        nameText.Value = name;
    }

    /// <summary>
    /// The delay is read once, here, so SetName must have run before; calling it later changes the
    /// text but not a reveal that is already scheduled.
    /// </summary>
    protected override void OnStarted() => CallLater(() => latershowObject.Active = true, timeDelay);

    public void ButtonOK()
    {
        UI.Dialog.CloseUI();
        BossSceneSelecter.SetBossCGReaded();
        BossSceneSelecter.Ins.EnterGameScene();
    }
}
