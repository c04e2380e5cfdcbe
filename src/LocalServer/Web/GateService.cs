/*
 * Finds the account by userID and token for both requests, then either stores the chosen sID in
 * its Last or returns that with an entry for each zone.
 */
using Server.Game;

namespace Server.Web;

/// <summary>Lists the game servers and remembers which one a player chose last.</summary>
sealed class GateService(World world, Accounts accounts)
{
    public object List(Form form)
    {
        var account = Account(form);
        // Select is lazy: Entry runs when the result is enumerated, after this method has
        // returned.
        return new
        {
            code = 0,
            result = new
            {
                last = account["Last"].Text(),
                servers = Zone.All.Select(zone => Entry(zone, account["ID"].Long(), form)),
                notice = new { url = $"{form.Server}/notice" },
            },
        };
    }

    public object Mark(Form form)
    {
        Account(form)["Last"] = form.Text("sID");
        return new { code = 0 };
    }

    JsonObject Account(Form form) => accounts.Find(form.Text("userID"), form.Text("token")) ?? throw new Refusal(Code.NotSignedIn);

    JsonObject Entry(Zone zone, long user, Form form)
    {
        // Each zone gets the host and port of the request, so a client that came through port 8080
        // finds 8080 in every entry.
        var entry = new JsonObject
        {
            ["id"] = zone.Number.Key(), ["uuid"] = zone.Number.Key(), ["name"] = zone.Name, ["tag"] = zone.Tag,
            ["ip"] = form.Host, ["port"] = form.Port.Key(), ["status"] = zone.Status,
        };
        // MeInfo is left out where FindPlayer returns null.
        if (world.FindPlayer(zone.Player(user)) is { } player)
            entry["MeInfo"] = new JsonObject { ["AvatarID"] = player.Profile["AvatarID"].Int(), ["Level"] = player.Level, ["VipLevel"] = player.VipLevel };
        return entry;
    }
}
