/*
 * Compares the notices that a client holds with the fixed list here and answers with the
 * differences alone, keyed by id. A new or changed notice is sent whole, and null tells the client
 * to drop one.
 */
using Server.Game;

namespace Server.Web;

/// <summary>The notices that players read before they enter.</summary>
sealed class NoticeService
{
    static readonly Notice[] notices =
    [
        new(1, 1, "欢迎来到晓城", 1, "渡船刚刚靠岸，茶楼的灯笼还没来得及点。\n\n晓钟碎成了八片，落在八座浮屿上。你是如今唯一还听得见钟声的人。\n\n先去渡口找梅婆婆喝碗热汤，再慢慢赶路。钟会等你的。"),
        new(2, 1, "行路小贴士", 2, "人克仙，仙克妖，妖克人。打不过的时候，换个伙伴试试。\n\n离开以后，伙伴们也会继续历险，回来记得收战利品。\n\n活力睡一觉就会恢复，别舍不得用。"),
        new(3, 1, "茶楼守则", 3, "说话和气，输赢都请对方喝茶。\n\n不要把账号借给别人，也不要相信替你保管元宝的人。\n\n遇到捣乱的人，点开他的名帖就可以举报。"),
    ];

    public object Changes(Form form)
    {
        // The data is a list of [id, version] pairs; a repeated id would make ToDictionary throw,
        // so the first pair wins.
        var held = (form.Json("data") as JsonArray ?? []).DistinctBy(pair => pair.At(0).Int())
            .ToDictionary(pair => pair.At(0).Int(), pair => pair.At(1).Int());
        // A missing id reads as version 0, so versions start at 1.
        var changes = notices.Where(notice => held.GetValueOrDefault(notice.id) != notice.version).ToDictionary(notice => notice.id.Key(), Notice? (notice) => notice);
        foreach (var id in held.Keys.Except(notices.Select(notice => notice.id)))
            changes[id.Key()] = null;
        return new { code = 0, result = changes };
    }

    /// <param name="type">0 text, 1 the address of a picture</param>
    sealed record Notice(int id, int version, string title, int sort, string content, int type = 0, string? url = null);
}
