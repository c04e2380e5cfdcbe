/*
 * Checks that the console's account reset sends System.GM_ResetAll and deletes a file cached for
 * the signed-in account, while one saved directly under CommonInfo.CachePath before signing in
 * outlasts a later reset.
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

        CacheFile.RootDir = CommonInfo.CachePath;
        CacheFile.Save("Seen", "1");
        SignIn();
        Client.Inited = false;
        GMMenu.ResetAccount();
        Serve();
        Assert.True(CacheFile.IsFileExist("Seen"));
    }
}
