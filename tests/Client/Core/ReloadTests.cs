using GameClient;

namespace Tests;

public class ReloadTests : SignedInTest
{
    [Fact]
    public void Lists_that_are_loaded_anew_keep_the_records_that_screens_hold()
    {
        Load();
        var held = Records();
        Load();
        Assert.All(held, lists => Assert.NotEmpty(lists));
        Assert.Equal(held, Records());
    }

    void Load()
    {
        Client.EventMgr.SendEvent(EventEnum.System_WsClientConnected);
        Client.Mailbox.FetchMailList(null);
        Client.Me.Guild!.GetRequestJoinList(null);
        Serve();
    }

    static List<object>[] Records() =>
    [
        [.. Client.Friend.GetFriendList()], [.. Client.Friend.GetBlackFriendList()], [.. Client.Friend.RequestList],
        [.. Client.Chat.PrivateChat.GetSessionList()], [.. Client.Mailbox.GetMailList()],
        [.. Client.Me.Guild!.GetMemberList()], [.. Client.Me.Guild.RequsetList],
    ];
}
