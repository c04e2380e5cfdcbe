namespace GameUI;

/// <summary>A component that shows the player's guild and follows its changes while it is visible.</summary>
public abstract class GuildView : Component
{
    protected override void OnEnabled()
    {
        Client.Guild.OnGuildChange += Refresh;
        Refresh();
    }

    protected override void OnDisabled() => Client.Guild.OnGuildChange -= Refresh;

    void Refresh()
    {
        if (Client.Me.Guild is { } guild)
            Show(guild);
    }

    protected abstract void Show(GuildInfo guild);
}
