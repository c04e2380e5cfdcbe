namespace GameClient;

/// <summary>The player's own invite code, and the one use of another player's. The reward comes by mail.</summary>
public class ModInvite : ClientModule
{
    /// <summary>Null until <see cref="GetState"/> was answered.</summary>
    public string? MyInviteCode { get; private set; }
    public bool IsInvited { get; private set; }

    public void GetState(Action<bool>? onDone)
    {
        if (MyInviteCode != null)
        {
            onDone?.Invoke(true);
            return;
        }
        Client.DataPack.Request("Invite", "GetState", null, reply =>
        {
            MyInviteCode = reply[0].AsString();
            IsInvited = reply[1].OptBool(false);
        }, onDone);
    }

    public void UseInviteCode(string code, Action<bool>? onDone)
    {
        if (MyInviteCode is null || IsInvited)
            onDone?.Invoke(false);
        else
            Client.DataPack.Request("Invite", "UseInviteCode", [code], _ => Client.Mailbox.CheckNewMail(null), onDone);
    }

    public override void ResetInfo()
    {
        MyInviteCode = null;
        IsInvited = false;
    }
}
