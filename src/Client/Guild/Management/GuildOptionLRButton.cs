/*
 * Passes a signed step to the shared GuildOptionPage on a click, so that page's instance must
 * exist by then.
 */
namespace GameUI;

/// <summary>Steps the join policy or the required level of <see cref="GuildOptionPage"/>.</summary>
public sealed class GuildOptionLRButton : Component, IPointerClick
{
    public enum ButtonType
    {
        ChangePolicy,
        ChangeLevel,
    }

    public ButtonType buttonType;
    /// <summary>
    /// Added to the page's value: 1 moves one step up, -1 one step down.
    /// </summary>
    public int buttonValue = 1;

    public void OnPointerClick(PointerEvent e) => ChangeButton();

    public void ChangeButton()
    {
        if (buttonType == ButtonType.ChangePolicy)
            GuildOptionPage.instance!.SetJoinType(buttonValue);
        else
            GuildOptionPage.instance!.SetJoinLevel(buttonValue);
    }
}
