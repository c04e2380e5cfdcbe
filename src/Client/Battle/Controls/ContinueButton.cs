namespace GameUI;

/// <summary>Resumes a paused fight.</summary>
public class ContinueButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => PauseDialog.Resume();
}
