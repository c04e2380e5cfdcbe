/*
 * Tests accounts, sessions and saved progress against a server in a temporary folder. Each test
 * starts the server through a ServerClient and ends it by disposing that client, so it has stopped
 * when Dispose deletes the folder. A second client built from the first shares its server and,
 * being declared later, is disposed before it. In the answers a code of 0 means success, and
 * anything else a refusal.
 */
using System.Diagnostics;
using System.Text.Json.Nodes;

namespace Tests;

public sealed class LocalServerTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("server").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void Accounts_are_registered_once_and_open_only_to_their_password()
    {
        using var client = new ServerClient(folder);
        Assert.NotEqual(0, client.SignIn("afu", "1234567"));
        Assert.Equal(0, client.SignIn("afu", "1234567", "register"));
        // Differs from the registered name only in case, and is refused as taken.
        Assert.NotEqual(0, client.SignIn("AFu", "7654321", "register"));
        Assert.NotEqual(0, client.SignIn("afu", "7654321"));
        // A name with a quote and SQL in it must not match the existing account.
        Assert.NotEqual(0, client.SignIn("afu' or 1=1 --", "7654321"));
        Assert.Equal(0, client.SignIn("afu", "1234567"));
        // The server is still running, so recent writes may be only in the write-ahead log; both
        // files are searched for the password.
        Assert.DoesNotContain("1234567", File.ReadAllText(Path.Combine(folder, "Server.db")) + File.ReadAllText(Path.Combine(folder, "Server.db-wal")));
    }

    [Fact]
    public void Two_accounts_have_players_of_their_own_and_neither_enters_with_the_others_token()
    {
        using var one = new ServerClient(folder);
        using var two = new ServerClient(one);
        one.SignIn("one", "secret", "register");
        two.SignIn("two", "secret", "register");
        Assert.NotEqual((string)one.Enter()["Player"]!["ID"]!, (string)two.Enter()["Player"]!["ID"]!);
        one.Ask("Player.ChangeName", "小舟");
        // The empty nickname shows that the other player's change did not reach this one.
        Assert.Equal("", (string)two.Enter()["Player"]!["Nickname"]!);
        Assert.NotEqual(0, (int)two.Ask("Player.ChangeName", "小舟")[0]!);
        // The user is the first account's, the token the second's. Each is valid, but they do not
        // belong together.
        Assert.NotEqual(0, (int)two.Ask("System.ReConnect", 1, one.Account["userID"]!.ToString(), (string)two.Account["token"]!)[0]!);
    }

    [Fact]
    public void Progress_outlives_the_server()
    {
        // The end of this block stops the server, so the next one knows only what the files hold.
        using (var client = new ServerClient(folder))
        {
            client.SignIn("afu", "secret", "register");
            client.Enter();
            client.Ask("Player.ChangeName", "阿福");
            client.Ask("System.UseRewardCode", "XIAOZHONG");
        }
        using var again = new ServerClient(folder);
        again.SignIn("afu", "secret");
        var state = again.Enter();
        Assert.Equal("阿福", (string)state["Player"]!["Nickname"]!);
        Assert.Equal(200, (int)state["Bag"]!["10200"]!["Amount"]!);
        // The code was used in capitals before the restart and comes here in small letters.
        Assert.Equal(3, (int)again.Ask("System.UseRewardCode", "xiaozhong")[1]![0]!);
    }

    [Fact]
    public void What_nobody_answers_and_what_makes_no_sense_is_refused()
    {
        using var client = new ServerClient(folder);
        client.SignIn("afu", "secret", "register");
        client.Enter();
        // Among these are a module that does not exist, a missing argument and a number in place
        // of a name. All go over one socket, so a refusal must also leave the line usable for the
        // next request.
        foreach (var (name, arguments) in new (string, JsonNode?[])[]
        {
            ("Nobody.Home", []), ("Player.For", []), ("Player.ChangeName", []), ("Player.ChangeName", [7]), ("Player.ChangeTitle", [32001]),
        })
        {
            var answer = client.Ask(name, arguments);
            Assert.NotEqual(0, (int)answer[0]!);
            // A refusal carries three parts: its type, the text and the text for the log.
            Assert.Equal(3, answer[1]!.AsArray().Count);
        }
    }

    [Fact]
    public void The_newer_connection_of_a_player_replaces_the_older()
    {
        using var one = new ServerClient(folder);
        // Shares the server with an unencrypted client, so both forms have to work side by side.
        using var two = new ServerClient(one) { Encrypts = true };
        one.SignIn("afu", "secret", "register");
        one.Enter();
        two.SignIn("afu", "secret");
        two.Enter();
        // Read directly, since this client has no request open; the next message on its line has
        // to be the logout.
        Assert.Equal("OnLogout", (string)one.Receive()["A"]!);
        Assert.Equal(0, (int)two.Ask("System.TimeStamp")[0]!);
    }

    [Fact]
    public void The_server_stops_at_once_with_players_on_it()
    {
        // Has no using, because its disposal is what the test measures.
        var client = new ServerClient(folder);
        client.SignIn("afu", "secret", "register");
        client.Enter();
        var watch = Stopwatch.StartNew();
        client.Dispose();
        Assert.InRange(watch.ElapsedMilliseconds, 0, 2000);
    }
}
