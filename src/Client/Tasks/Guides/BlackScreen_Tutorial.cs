using System.Collections;
using Game;

namespace GameUI;

/// <summary>The curtain after the prologue: a poem, then a button that leads to the choice of the lead hero.</summary>
public sealed class BlackScreen_Tutorial : PoemDialog
{
    const float FadeTime = 4;
    const float LeaveTime = 2;

    public static BaseUIInfo ThisInfo = new(UIType.Tip_BlackScreen_Tutorial, ["UI/Dialog/Tutorial/BlackScreen_Tutorial"]);

    public SceneObject GoBtn;

    public bool isClick { get; private set; }

    public static void Show() => UI.Dialog.ShowUI<BlackScreen_Tutorial>(ThisInfo);
    public static void Close() => UI.Dialog.CloseUI();

    public void ShowButton() => GoBtn.Active = true;

    public void OnClick()
    {
        if (isClick)
            return;
        isClick = true;
        AudioController.Instance.PlayGuideAudio("tutorial_FirstStartGame_Water");
        QarnScreenClickWave.instance?.OnClick();
        GameLuaInterface.FadeOut(FadeTime);
        AudioController.Instance.FadeOutBGM(LeaveTime);
        ShowTouches(false);
        StartRoutine(Leave());
    }

    /// <summary>Also when the player is signed out during the fade.</summary>
    protected override void OnDisabled() => ShowTouches(true);

    static IEnumerator Leave()
    {
        yield return Wait.Seconds(LeaveTime);
        Close();
        GameLuaInterface.FadeIn(FadeTime);
        ChooseHeroBoard.Show(isGuide: true);
    }

    static void ShowTouches(bool isShown)
    {
        if (UIEffect_Touch.Ins)
            UIEffect_Touch.Ins.IsShow = isShown;
    }
}
