namespace GameUI;

/// <summary>Locks the chat's guild tab for a player without a guild, and says why.</summary>
public sealed class GuildChatBtnCrl : Component, IPointerClick
{
    const int Locked = 0;
    const int NoGuild = 1;
    const int Usable = 2;

    Toggle toggle;
    int canShow;

    protected override void OnCreated() => toggle = Object.Get<Toggle>()!;

    protected override void OnEnabled()
    {
        canShow = !Client.Guild.GetFunc().Unlocked ? Locked : Client.Me.Guild == null ? NoGuild : Usable;
        toggle.Usable = canShow == Usable;
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (canShow != Usable)
            TextTip.Show(canShow == NoGuild ? "请先加入帮会" : Client.Guild.GetFunc().Description);
    }
}
