/*
 * Runs the server on a temporary folder and talks to it as a client would, to check accounts,
 * saves, updates and connections. A ServerClient made from the folder brings up a server on it,
 * while one made from another client joins that client's server. Answers to Ask start with a code,
 * where 0 means success, and the result follows. Tests about saving dispose of the first client
 * and open a second one on the same folder. xUnit builds the class anew for each test, so none
 * sees another's folder.
 */
using System.Diagnostics;
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;
using ZorvPlugin.Security;

namespace Tests;

public sealed class LocalServerTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("server").FullName;

    /// <summary>
    /// By now the clients declared with using in the test have been disposed of, so their server no
    /// longer works in the folder.
    /// </summary>
    public void Dispose() => Directory.Delete(folder, true);

    /// <summary>
    /// Reporting the damage is not enough: the text is read again to show that the attempt to open
    /// it has neither replaced nor emptied the file.
    /// </summary>
    [Fact]
    public void A_damaged_save_is_reported_and_left_as_it_is()
    {
        var file = Path.Combine(folder, "Server.db");
        File.WriteAllText(file, "This is no database, and it never was one.");
        Assert.Throws<Server.DamagedSaveException>(() => new ServerClient(folder));
        Assert.Equal("This is no database, and it never was one.", File.ReadAllText(file));
    }

    [Fact]
    public void A_save_of_an_older_build_is_played_on()
    {
        var file = Path.Combine(folder, "Server.db");
        // SQLite needs its native provider set before the first connection is opened.
        SQLitePCL.Batteries_V2.Init();
        // Without pooling, disposing of the connection really closes the file, so that SaveFiles
        // finds it free.
        using (var old = new SqliteConnection($"Data Source={file};Pooling=false"))
        {
            old.Open();
            using var command = old.CreateCommand();
            command.CommandText = """
                create table Document (Name text primary key, Json text not null) without rowid;
                insert into Document values ('shared/a', '{"晓":["1"]}');
                pragma user_version = 7;
                """;
            command.ExecuteNonQuery();
        }
        // The first start meets the old layout, the second what the first has made of it. Both
        // must find the one document unchanged.
        for (var start = 0; start < 2; start++)
        {
            using var save = new Server.SaveFiles(folder, _ => { });
            Assert.Equal((1, """{"晓":["1"]}"""), (save.Names("").Count, save.Read("shared/a")));
        }
    }

    [Fact]
    public void Only_the_player_can_read_the_save()
    {
        new Server.SaveFiles(folder, _ => { }).Dispose();
        // Unix file modes do not exist on Windows, so there the test only shows that a save can be
        // created.
        if (!OperatingSystem.IsWindows())
            foreach (var file in Directory.GetFiles(folder))
                Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
    }

    /// <summary>
    /// The order matters: the first sign-in fails because the account does not exist yet, and the
    /// last one succeeds to show that the failed attempts in between have not harmed it. AFu counts
    /// as taken, since names differing only in case are the same account.
    /// </summary>
    [Fact]
    public void Accounts_are_registered_once_and_open_only_to_their_password()
    {
        using var client = new ServerClient(folder);
        Assert.NotEqual(0, client.SignIn("afu", "1234567"));
        Assert.Equal(0, client.SignIn("afu", "1234567", "register"));
        Assert.NotEqual(0, client.SignIn("AFu", "7654321", "register"));
        Assert.NotEqual(0, client.SignIn("afu", "7654321"));
        Assert.NotEqual(0, client.SignIn("afu' or 1=1 --", "7654321"));
        Assert.Equal(0, client.SignIn("afu", "1234567"));
        // Searches the raw file, so a password kept as plain text would be found wherever it
        // stood.
        Assert.DoesNotContain("1234567", File.ReadAllText(Path.Combine(folder, "Server.db")));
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
        Assert.Equal("", (string)two.Enter()["Player"]!["Nickname"]!);
        // Names are unique on a server: two cannot take the one that one has just chosen.
        Assert.NotEqual(0, (int)two.Ask("Player.ChangeName", "小舟")[0]!);
        // Sends one's user number with two's own valid token; the two must belong together.
        Assert.NotEqual(0, (int)two.Ask("System.ReConnect", 1, one.Account["userID"]!.ToString(), (string)two.Account["token"]!)[0]!);
    }

    /// <summary>
    /// Characters that cannot be seen are dropped, while visible signs and emoji stay. In the last
    /// two rows the nickname stays empty: one name has nothing visible in it, and the other reads
    /// 系统公告 once its hidden character is gone.
    /// </summary>
    [Theory]
    [InlineData("小舟\u200B", "小舟")]
    [InlineData("\u202E❤\uFE0F阿福 ·①😀", "❤阿福 ·①😀")]
    [InlineData("\u3164", "")]
    [InlineData("系\u200B统公告", "")]
    public void A_name_is_what_one_sees(string name, string seen)
    {
        using var client = new ServerClient(folder);
        client.SignIn("afu", "secret", "register");
        client.Enter();
        client.Ask("Player.ChangeName", name);
        Assert.Equal(seen, (string)client.Enter()["Player"]!["Nickname"]!);
    }

    [Fact]
    public void Progress_outlives_the_server()
    {
        // Leaving this block disposes of the client, so that the next one has to read everything
        // from the folder.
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
        // The 200 come from the reward code. A second use gives 3 instead of a reward, even in
        // small letters.
        Assert.Equal(200, (int)state["Bag"]!["10200"]!["Amount"]!);
        Assert.Equal(3, (int)again.Ask("System.UseRewardCode", "xiaozhong")[1]![0]!);
    }

    [Fact]
    public void Levels_that_an_older_build_gave_before_the_first_hero_are_gone()
    {
        using var client = new ServerClient(folder);
        client.SignIn("afu", "secret", "register");
        var id = (string)client.Enter()["Player"]!["ID"]!;
        // Rebuilds the state of such a save: experience and levels, the rewards for them marked as
        // taken, and no note of the hero module. The next Enter has to recognise and undo it.
        client.Change(world =>
        {
            var player = world.FindPlayer(id)!;
            player.Exp.Add(8400);
            player.CheckLevel();
            player.RewardedLevel = player.Level;
            player.Notes["OnNewPlayer"]!.AsObject().Remove("HeroModule");
        });
        var state = client.Enter();
        Assert.Equal((1, 0), ((int)state["Player"]!["Level"]!, (int)state["Restore"]!["Exp"]!["Value"]!));

        client.Ask("Hero.FirstUnlockHero", "阿福");
        client.Change(world => world.FindPlayer(id)!.Exp.Add(100));
        // The reward is paid, so the mark set above for higher levels no longer stands in its way.
        Assert.True((bool)client.Ask("Player.GetLevelUpReward")[1]![0]!);
    }

    [Fact]
    public void Time_online_counts_until_the_player_leaves()
    {
        var clock = new FrameClock();
        // App.Clock is static and would stay replaced for later tests, hence the finally block.
        App.Clock = clock;
        try
        {
            using (var client = new ServerClient(folder))
            {
                client.SignIn("afu", "secret", "register");
                client.Enter();
                clock.Skip(TimeSpan.FromSeconds(90));
            }
            clock.Skip(TimeSpan.FromHours(5));
            using var again = new ServerClient(folder);
            again.SignIn("afu", "secret");
            // The start is set back by the 90 seconds played before. If the five hours away
            // counted too, the difference would be 18090.
            Assert.Equal(90, clock.GetUtcNow().ToUnixTimeSeconds() - (long)again.Enter()["Campaign"]!["OnlineStartTime"]!);
        }
        finally
        {
            App.Clock = TimeProvider.System;
        }
    }

    [Fact]
    public void A_reset_account_begins_afresh()
    {
        using var client = new ServerClient(folder);
        // The account "new" can sign in without being registered first.
        client.SignIn("new", "secret");
        client.Enter();
        client.Ask("Player.ChangeName", "阿福");
        Assert.Equal(0, (int)client.Ask("System.GM_ResetAll")[0]!);
        Assert.Equal("", (string)client.Enter()["Player"]!["Nickname"]!);
    }

    [Fact]
    public void A_refused_request_leaves_nothing_behind()
    {
        using var client = new ServerClient(folder);
        client.SignIn("afu", "secret", "register");
        client.Enter();
        Assert.Equal(0, (int)client.Ask("Hero.FirstUnlockHero", "阿福")[0]!);
        // The first change of name costs nothing; the second needs currency that the player does
        // not have yet, and is refused.
        Assert.Equal(0, (int)client.Ask("Player.ChangeName", "阿福哥")[0]!);
        Assert.NotEqual(0, (int)client.Ask("Player.ChangeName", "没钱改名")[0]!);
        Assert.Equal("阿福哥", (string)client.Enter()["Player"]!["Nickname"]!);

        client.Ask("System.UseRewardCode", "XIAOZHONG");
        // The code brings 200 and the name costs 100, which leaves the 100 in the answer.
        Assert.Equal(100, (int)client.Ask("Player.ChangeName", "有钱改名")[1]![0]!);
        // The hero unlocked before the refusal is still there, so only the refused request was
        // undone.
        Assert.NotNull(client.Enter()["Hero"]!["8001001"]);
    }

    [Fact]
    public void A_client_with_other_notices_and_scripts_gets_the_difference()
    {
        Directory.CreateDirectory(Path.Combine(folder, "Hotfix"));
        File.WriteAllText(Path.Combine(folder, "Hotfix", "5.lua"), "return {}");
        using var client = new ServerClient(folder);

        // The client sends pairs of a notice's number and version. Notice 1 is up to date and left
        // out, 2 is new to the client and sent, and 99, known only to the client, is named in the
        // answer as well.
        var notices = client.Post("/notice", ("data", "[[1,1],[99,3]]"))["result"]!;
        Assert.Equal((false, true, true), (notices.AsObject().ContainsKey("1"), notices["2"] is not null, notices.AsObject().ContainsKey("99")));

        var script = (string)client.Post("/hotfix", ("data", "{}"))["5"]!;
        // The first line holds two leading characters and then the signature; the signature covers
        // only what follows the line break.
        var end = script.IndexOf('\n');
        Assert.True(Signature.Verify(Encoding.UTF8.GetBytes(script[(end + 1)..]), script[2..end]));
        // Script 5 is left out because the client's MD5 matches the server's text. Script 7 exists
        // only at the client and comes back as null.
        Assert.Equal("""{"7":null}""", client.Post("/hotfix", ("data", $$"""{"5":"{{MD5Util.GetMD5("return {}")}}","7":""}""")).ToJsonString());
    }

    [Fact]
    public void A_patch_is_offered_once_and_arrives_as_announced()
    {
        using var client = new ServerClient(folder);
        var found = client.Post("/update", ("Data", """{"Version":1,"PatchVersion":0}"""));
        Assert.Equal(2, (int)found["Type"]!);
        foreach (var (name, patch) in found["Patches"]!.AsObject())
        {
            var file = client.Get(string.Format((string)found["URL"]!, name, patch!["Version"]));
            Assert.Equal((string)patch["MD5"]!, Convert.ToHexStringLower(MD5.HashData(file)));
        }
        // A client that reports the patch version it was just offered gets type 0 and no further
        // patch.
        Assert.Equal(0, (int)client.Post("/update", ("Data", $$"""{"Version":1,"PatchVersion":{{found["PatchVersion"]}}}"""))["Type"]!);

        using var names = new ZipArchive(new MemoryStream(client.Get(string.Format((string)found["URL"]!, "NickName", 1))));
        using var text = new StreamReader(names.Entries[0].Open());
        // Trim takes off the last line break, which would otherwise leave an empty row with one
        // column instead of three.
        Assert.All(text.ReadToEnd().Trim().Split('\n'), row => Assert.Equal(3, row.Split(',').Length));
    }

    [Fact]
    public void What_nobody_answers_and_what_makes_no_sense_is_refused()
    {
        using var client = new ServerClient(folder);
        client.SignIn("afu", "secret", "register");
        client.Enter();
        // In turn: an unknown module, an unknown method, a missing argument, one of the wrong
        // type, and a title that is refused. Even then the second part of the answer has three
        // entries.
        foreach (var (name, arguments) in new (string, JsonNode?[])[]
        {
            ("Nobody.Home", []), ("Player.For", []), ("Player.ChangeName", []), ("Player.ChangeName", [7]), ("Player.ChangeTitle", [32001]),
        })
        {
            var answer = client.Ask(name, arguments);
            Assert.NotEqual(0, (int)answer[0]!);
            Assert.Equal(3, answer[1]!.AsArray().Count);
        }
    }

    [Fact]
    public void The_newer_connection_of_a_player_replaces_the_older()
    {
        using var one = new ServerClient(folder);
        // The second client encrypts its traffic, so the test also covers an encrypted connection
        // beside a plain one.
        using var two = new ServerClient(one) { Encrypts = true };
        one.SignIn("afu", "secret", "register");
        one.Enter();
        two.SignIn("afu", "secret");
        two.Enter();
        Assert.Equal("OnLogout", (string)one.Receive()["A"]!);
        Assert.Equal(0, (int)two.Ask("System.TimeStamp")[0]!);
    }

    [Fact]
    public void Two_players_become_friends_and_talk()
    {
        using var one = new ServerClient(folder);
        using var two = new ServerClient(one);
        one.SignIn("one", "secret", "register");
        two.SignIn("two", "secret", "register");
        var (first, second) = ((string)one.Enter()["Player"]!["ID"]!, (string)two.Enter()["Player"]!["ID"]!);

        one.Ask("Friend.Request", second);
        Assert.Equal(first, (string)two.Receive()["P"]![0]!["ID"]!);
        two.Ask("Friend.Accept", first);
        Assert.Equal(second, (string)one.Receive()["P"]![0]!["ID"]!);

        one.Ask("PrivateChat.Send", second, new JsonObject { ["Msg"] = "喝茶吗" });
        // The result is ignored here, and the message must still be there when it is fetched again
        // below.
        two.Ask("PrivateChat.GetMsg");
        // The friend request is missing from this list because Receive has already taken it.
        Assert.Equal(["Friend.OnNewFriend", "PrivateChat.OnMsg"], two.Pushes);
        Assert.Equal("喝茶吗", (string)two.Ask("PrivateChat.GetMsg")[1]![0]![0]!["List"]![0]!["Msg"]!);
    }

    [Fact]
    public void The_grown_account_is_there_with_all_that_it_has_won()
    {
        using var client = new ServerClient(folder);
        // The folder is empty and nothing was registered: the server brings this account along,
        // and here it takes "any" as the password.
        Assert.Equal(0, client.SignIn("grown", "any"));
        var state = client.Enter();
        Assert.Equal((62, 8, 22), ((int)state["Player"]!["Level"]!, (int)state["Player"]!["VipLevel"]!, state["Hero"]!.AsObject().Count));
        Assert.Equal(12, client.Ask("Guild.GetMyGuildInfo")[1]![0]!["Members"]!.AsObject().Count);
    }

    [Fact]
    public void The_server_stops_at_once_with_players_on_it()
    {
        // Declared without using, because Dispose is the very step that is timed.
        var client = new ServerClient(folder);
        client.SignIn("afu", "secret", "register");
        client.Enter();
        var watch = Stopwatch.StartNew();
        client.Dispose();
        Assert.InRange(watch.Elapsed.TotalSeconds, 0, 20); // A server that waited for its players would take 30.
    }
}
