namespace GameUI;

/// <summary>A click closes the top dialog or menu.</summary>
public class DialogCloseButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => UI.Dialog.CloseUI();
}
