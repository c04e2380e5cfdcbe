/*
 * Checks that loading lists a second time neither loses the records that are held nor counts a
 * conversation twice. Load asks for the lists and lets the server answer. Records copies them, so
 * that a list refilled in place can still be compared with its earlier content.
 */
using GameClient;
using GameUI;

namespace Tests;

public class ReloadTests : SignedInTest
{
    [Fact]
    public void Lists_that_are_loaded_anew_keep_the_records_that_screens_hold()
    {
        Load();
        var held = Records();
        Load();
        // Two empty results would be equal too, so the lists must hold something.
        Assert.All(held, lists => Assert.NotEmpty(lists));
        Assert.Equal(held, Records());
    }

    [Fact]
    public void The_chat_button_counts_no_conversation_twice()
    {
        Client.Login.InitLogin();
        MainUI.Show();
        Load();
        Frames();
        // One conversation becomes unread, and the event sent twice must still give 1.
        Client.Chat.PrivateChat.GetSessionList()[0].ReadLast = 0;
        for (var i = 0; i < 2; i++)
            Client.EventMgr.SendEvent(EventEnum.Chat_OnPrivateMsg); // The conversations were loaded anew.
        Assert.Equal("1", ChatButtonTip.instance!.txtNewMsgCount.Value);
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
