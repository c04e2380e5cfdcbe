/*
 * Exercises the notices and their cache on disk, and the proposed nicknames, without signing in.
 * Init() loads what the cache holds, UpdateNoticeList() applies changes to it, and
 * ReleaseNotices() empties only the list in memory, so a further Init() shows what was really
 * saved.
 */
using GameClient;
using ZorvPlugin.Data.Json;

namespace Tests;

public class NoticeTests : ClientTest
{
    static ModNotice Notices => Client.Notice;

    static JObject Notice(int id, int sort, string title = "晓") =>
        new() { ["id"] = id, ["version"] = 1, ["title"] = title, ["content"] = "钟", ["sort"] = sort };

    static string Shown => string.Join(' ', Notices.GetNoticeList(NoticeType.Text).Select(notice => notice.ID));

    [Fact]
    public void Notices_are_kept_in_their_order_and_only_changes_are_asked_for()
    {
        Notices.Init(new JObject());
        // The lowest sort comes first, and on a tie the higher ID: 2 has sort 1, then 3 precedes 1
        // at sort 2.
        Notices.UpdateNoticeList(new JObject { ["1"] = Notice(1, 2), ["2"] = Notice(2, 1), ["3"] = Notice(3, 2) });
        Assert.Equal("2 3 1", Shown);
        // A null removes a notice, an entry replaces it, and 2, which is not mentioned, stays.
        Notices.UpdateNoticeList(new JObject { ["3"] = null, ["1"] = Notice(1, 0, "变") });
        Notices.ReleaseNotices();
        Assert.Equal("", Shown);

        Notices.Init(new JObject { ["url"] = "http://other/" });
        Assert.Equal(("1 2", "变", "http://other/"), (Shown, Notices.Item(1)!.Title, Client.Config.NoticeURL));
        Notices.Init(new JObject());
        Assert.Equal("1 2", Shown);
    }

    [Fact]
    public void What_was_damaged_on_this_machine_is_left_out()
    {
        Notices.Init(new JObject());
        Notices.UpdateNoticeList(new JObject { ["1"] = Notice(1, 1), ["2"] = Notice(2, 2) });
        CacheFile.Save("Notice/1", "rubbish");
        Notices.Init(new JObject());
        Assert.Equal("2", Shown);
        // Two errors are reported for one damaged file; the second names the notice.
        TakeError();
        Assert.Contains("[1]", TakeError());

        // Without a readable index no notice can be kept, so the whole directory goes.
        CacheFile.Save("Notice/Index", "rubbish");
        Notices.Init(new JObject());
        Assert.Equal("", Shown);
        TakeError();
        Assert.Contains("Clear all", TakeError());
        Assert.False(CacheFile.IsDirExist("Notice"));
    }

    [Fact]
    public void Proposed_names_can_be_read_by_all()
    {
        Client.Words.InitRandomNickName();
        // The names are random, hence the many samples.
        for (var i = 0; i < 200; i++)
        {
            var name = Client.Words.GetFilteredNickName();
            Assert.InRange(name.Length, 3, 7);
            Client.Words.Filter(name, out var isLimit);
            Assert.False(isLimit);
        }
    }
}
