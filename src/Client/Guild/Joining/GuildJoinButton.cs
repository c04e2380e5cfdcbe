/*
 * Shows how a guild stands to the player and passes a click to GuildScreens.Join. The owning row
 * sets info and calls UpdateInfo, which also runs after a successful request.
 */
namespace GameUI;

/// <summary>Asks to join a guild. Its label tells what will come of that.</summary>
public sealed class GuildJoinButton : Component, IPointerClick
{
    public Text labInfo;

    internal GuildInfo? info;

    protected override void OnStarted() => UpdateInfo();

    public void UpdateInfo()
    {
        // The first match wins, so a guild already asked says so whatever its policy. Without a
        // guild the label stays as it is.
        labInfo.Value = info switch
        {
            { IsMyGuild: true } => $"我的{GuildCallBackMsg.Word}",
            { AlreadyRequestJoin: true } => "已申请",
            { JoinPolicy: GuildJoinPolicy.EveryOne } => "立即加入",
            { JoinPolicy: GuildJoinPolicy.NeedAccept } => "申请加入",
            { JoinPolicy: GuildJoinPolicy.RefuceAll } => "不可加入",
            _ => labInfo.Value,
        };
        // A required level of 20 greys the button at level 19 but not at 20. A null guild does not
        // grey it.
        var isShut = info is { IsMyGuild: true } or { AlreadyRequestJoin: true } or { JoinPolicy: GuildJoinPolicy.RefuceAll } || info?.RequireLevel > Client.Me.Level.Level;
        PlaxoGrey.SetGrey(Object.Get<Button>()!, isShut);
    }

    public void OnPointerClick(PointerEvent e) => GuildScreens.Join(info!, () =>
    {
        if (this)
            UpdateInfo();
    });
}
