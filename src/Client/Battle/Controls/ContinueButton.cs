using Game;

namespace GameUI;

/// <summary>Resumes a paused fight with its music and closes the top dialog.</summary>
public class ContinueButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e)
    {
        if (GameManager.ins)
            GameManager.ins.ResumeGame();
        AudioController.Instance.ResumeBGM();
        UI.Dialog.CloseUI();
    }
}
