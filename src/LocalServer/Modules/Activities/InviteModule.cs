using Server.Game;

namespace Server.Modules;

sealed class InviteModule : Module
{
    const int GuestGems = 100;
    const int HostGems = 50;

    /// <summary>[the player's own code, has the player used one]</summary>
    public object?[] GetState() => [CodeOf(Me.ID), Me.Notes["Invited"].Is()];

    public void UseInviteCode(string code)
    {
        code = code.Trim();
        if (Me.Notes["Invited"].Is())
            Fail(ActivityCode.Invited);
        if (code == CodeOf(Me.ID))
            Fail(ActivityCode.OwnInvite);
        var host = People.All().Select(profile => profile["ID"].Text()).FirstOrDefault(id => CodeOf(id) == code)
            ?? throw new Refusal(ActivityCode.NoSuchInvite);
        Me.Notes["Invited"] = true;

        var gem = Tables.ItemOf(ItemKind.Gem);
        Letters.Send(Me, "有朋自远方来", "梅婆婆", "朋友领你来的？那就是自家人了。这点心意收好。", new Pair(gem, GuestGems));
        if (World.FindPlayer(host) is { } player)
            SendLetter(player, "你的朋友到了", "梅婆婆", "有位朋友拿着你的邀请码进了城。多谢你引路。", new Pair(gem, HostGems));
    }

    /// <summary>Six digits; the factor is a prime, so no two players of a server share a code.</summary>
    static string CodeOf(string player) => ((long.Parse(player.Split('_')[1]) * 7919 + 520131) % 900000 + 100000).Key();
}
