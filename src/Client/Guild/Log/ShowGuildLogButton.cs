/*
 * Requests the guild's log on a click; GuildLogDialog opens once the reply has passed.
 */
namespace GameUI;

public sealed class ShowGuildLogButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => GuildLogDialog.Load();
}
