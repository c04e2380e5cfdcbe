/*
 * Opens two boards, turns on their tabs and checks that a notice about an empty page, shown before
 * the server has answered, still stands afterwards.
 */
using GameClient;
using GameUI;

namespace Tests;

public sealed class EmptyPageTests : SignedInTest
{
    [Theory]
    [InlineData("FriendBoard")]
    [InlineData("GuildManageBoard")]
    public void No_tab_says_that_there_is_nothing_before_the_server_has_told_it(string screen)
    {
        Client.Login.InitLogin();
        MainUI.Show();
        GoToTable.Open(screen, null);
        Serve();
        var page = UI.Dialog.GetBaseUI(UI.Dialog.CurrentMenu)!.Object;
        foreach (var tab in page.GetAllBelow<TextToggle>())
        {
            tab.On = true;
            var said = Notices(page);
            Serve();
            Seconds(.1f);
            // Compares in one direction: notices may be added after Serve, but none of the early
            // ones may vanish.
            Assert.Subset(Notices(page), said);
        }
    }

    static HashSet<string> Notices(SceneObject page) =>
        [.. page.GetAllBelow<Text>().Where(text => text.Place.Parent!.Object.Name == "Empty").Select(text => text.Value)];
}
