/*
 * A click opens the money tree dialog unless it is already the current one.
 */
namespace GameUI;

/// <summary>Opens the money tree.</summary>
public sealed class TopGoldButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e)
    {
        if (UI.Dialog.CurrentDialog != UIType.Dialog_MoneyTree)
            MoneyTreeDialog.Show();
    }
}
