using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>The screen of a floor. It holds the card board, and waits hidden while a fight is shown.</summary>
public sealed class MazeChallengeBoard : DialogUI<MazeChallengeBoard>
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_Maze, ["UI/Dialog/MazeChallenge/MazeChallengeBoard"]) { SortIndex = 0, IsNotCloseClear = true };

    static readonly Purpose<bool> keepsCards = new(false);

    public MazeChallenge controller;
    public Text txtName;
    public Text txtLvl;
    public HeroFigure figure;

    /// <summary>It switches itself off.</summary>
    public SceneObject TrapEffect;
    public SceneObject QuitButton;

    /// <summary>The player is already leaving.</summary>
    bool isBack;

    /// <param name="isResume">Keeps the cards as they lie.</param>
    public static void Show(bool isResume) => UI.Dialog.ShowUI<MazeChallengeBoard>(ThisInfo, () => keepsCards.Value = isResume);

    public override void SetData() => SetData(keepsCards.Value);

    public void SetData(bool isResume)
    {
        txtName.Value = ModMaze.PlaceName;
        figure.Hero = Client.Maze.Team.Heros.FirstOrDefault()?.Data.Data.Prefab ?? "";
        QuitButton.Active = true;
        isBack = false;
        if (!isResume)
            controller.SetData(Client.Maze.CurMazeInfo.MazeData!, txtLvl);
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        isBack = false;
    }

    public void BtnQuitChallenge() =>
        NoticeTip.Show(new($"是否退出{ModMaze.PlaceName}？", 2, "退出", "取消", Leave, null) { IsFocusNo = true });

    /// <summary>Returns to the tower, unless a card has begun a fight meanwhile.</summary>
    public void Leave()
    {
        if (isBack || UI.Dialog.CurrentMenu != UIType.Menu_Maze)
            return;
        isBack = true;
        UI.Interface.ExitGame(UIBackType.Back);
    }

    public void CloseQuit() => QuitButton.Active = false;

    public void AbleQuitFocus(bool flag)
    {
        if (QuitButton.Get<FocusItem>() is { } focus)
            focus.IsActive = flag;
    }
}
