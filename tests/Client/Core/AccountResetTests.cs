/*
 * Checks that local files and settings of an account vanish when it is reset from the console or
 * begun anew on the server, while files kept outside its folder survive.
 */
using GameClient;

namespace Tests;

public class AccountResetTests : SignedInTest
{
    [Fact]
    public void The_console_resets_an_account_and_forgets_only_what_was_kept_for_it()
    {
        Client.Inited = false;
        CacheFile.Save("Seen", "1");
        GMMenu.ResetAccount();
        Assert.Equal("System.GM_ResetAll []", Serve()[^1]);
        Assert.False(CacheFile.IsFileExist("Seen"));

        SignIn();
        CacheFile.Save("Seen", "1");
        Client.Inited = false;
        CacheFile.RootDir = CommonInfo.CachePath; // As on the page on which the console offers it.
        CacheFile.Save("Notices", "1");
        GMMenu.ResetAccount();
        Serve();
        Assert.True(CacheFile.IsFileExist("Notices"));
        // Seen was saved in the account's folder, so the root must point there again before its
        // absence means anything.
        CacheFile.RootDir = Client.System.AccountFolder;
        Assert.False(CacheFile.IsFileExist("Seen"));
    }

    [Fact]
    public void A_player_who_starts_afresh_under_the_same_id_inherits_nothing()
    {
        Client.Setting.SetBool("Seen", true);
        Client.System.RecordHookTime();
        SignIn();
        Assert.True(Client.Setting.GetBool("Seen", false));

        Clock.Skip(TimeSpan.FromHours(5));
        // The account now looks three seconds old. A hook time left from before the five-hour skip
        // would be about 18000 seconds.
        OnServer(player => player.State["Player"]!["CreateAt"] = Clock.GetUtcNow().ToUnixTimeSeconds() - 3);
        Assert.False(Client.Setting.GetBool("Seen", false));
        Assert.InRange(Client.System.GetHookTime(), 3, 5);
    }
}
