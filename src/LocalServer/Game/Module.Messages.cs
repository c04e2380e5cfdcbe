namespace Server.Game;

abstract partial class Module
{
    const int BroadcastsKept = 20;

    /// <summary>The latest broadcasts of this game server.</summary>
    protected JsonArray Broadcasts => World.Shared(Me.ID, "Broadcasts").List("List");

    /// <summary>The id of one of the thirty players who are always there, from 1 on.</summary>
    protected string Resident(int number) => $"{World.ServerOf(Me.ID)}_{number}";

    /// <summary>Sends a letter and tells the player of it. <see cref="Letters.Send"/> does so quietly.</summary>
    protected void SendLetter(Player player, string title, string sender, string text, params IEnumerable<Pair> gifts)
    {
        Letters.Send(player, title, sender, text, gifts);
        Push(player.ID, "Mail.OnNewMail");
    }

    /// <summary>Sends the letters that have come due. The answer tells of them, so no push does.</summary>
    protected void SendDueLetters()
    {
        Hooks.Mail(call);
        call.Pushes.RemoveAll(push => push.Player == Me.ID);
    }

    /// <summary>Tells everybody on this game server what the asking player has done: "请来了 炽翎，满城灯火！".</summary>
    protected void Announce(string deed)
    {
        var broadcast = Broadcast(Me.Profile["Nickname"].Text() is not "" and var name ? name : $"游客@{Me.ID}", deed);
        Broadcasts.Append(broadcast, BroadcastsKept);
        Push(Me.ID, "Broadcast.OnMsg", broadcast);
        PushOthers("Broadcast.OnMsg", broadcast);
    }

    /// <summary>A broadcast that is shown once. Clients read it as markup, so the name loses its brackets.</summary>
    protected static JsonObject Broadcast(string name, string deed) =>
        new() { ["Type"] = 2, ["Msg"] = $"<color=#8FE6D0>{name.Replace('<', '＜')}</color> {deed}" };
}
