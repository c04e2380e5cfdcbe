/*
 * Asks for confirmation and then dissolves the guild for its master or leaves it for anybody else.
 * The label and the click both test MyDuty, and the master's question appears only if
 * GetDismissState passes. Dismiss returns to the city after a successful reply.
 */
using static GameUI.GuildCallBackMsg;

namespace GameUI;

/// <summary>The master dissolves the guild with it; everybody else leaves.</summary>
public sealed class GuildDismissButton : GuildView, IPointerClick
{
    public Text txtName;

    protected override void Show(GuildInfo guild) => txtName.Value = guild.MyDuty == GuildDuty.Master ? "解散帮会" : "退出帮会";

    public void OnPointerClick(PointerEvent e)
    {
        if (Client.Me.Guild is not { } guild)
            return;
        if (guild.MyDuty != GuildDuty.Master)
            GuildNoticeTip.Show(new($"是否确认退出{Word}？", 2, "退出", "取消", () => Leave(guild), null) { IsFocusNo = true });
        else if (Passes(guild.GetDismissState()))
            GuildNoticeTip.Show(new($"是否确认解散{Word}？", 2, "解散", "取消", () => Dismiss(guild), null) { IsFocusNo = true });
    }

    static void Leave(GuildInfo guild)
    {
        // No callback is passed, so the return to the city does not wait for a result.
        guild.Leave(null);
        GuildScreens.BackToCity();
    }

    static void Dismiss(GuildInfo guild)
    {
        UI.Dialog.CloseUI();
        guild.Dismiss(OnSuccess(() =>
        {
            TextTip.Show($"{Word}解散成功！");
            GuildScreens.BackToCity();
        }));
    }
}
