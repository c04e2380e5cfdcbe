/*
 * Sends Leave once the player confirms; the return to the city and the tip wait for success, and
 * without a guild nothing is sent.
 */
using static GameUI.GuildCallBackMsg;

namespace GameUI;

/// <summary>Leaves the guild after a question.</summary>
public sealed class GuildExitButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => GuildNoticeTip.Show(new($"是否确认退出{Word}？", Leave) { IsFocusNo = true });

    static void Leave() => Client.Me.Guild?.Leave(OnSuccess(() =>
    {
        GuildScreens.BackToCity();
        TextTip.Show($"退出{Word}成功");
    }));
}
