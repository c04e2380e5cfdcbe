/*
 * Hands a click to GuildOptionPage.SaveGuildSetting; the page's instance must exist by then.
 */
namespace GameUI;

public sealed class GuildOptionSaveButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => GuildOptionPage.instance!.SaveGuildSetting();
}
