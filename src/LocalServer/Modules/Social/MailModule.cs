using Server.Game;

namespace Server.Modules;

sealed class MailModule : Module
{
    IEnumerable<JsonObject> All => Letters.All(Me).Select(letter => letter.Value!.AsObject()).Where(letter => letter["ValidTime"].Long() >= Now);

    /// <summary>
    /// What others have sent while the player was away is as valid as a new letter. Those that have run out go once they are read: nothing
    /// is left to take from them, even if the machine's clock is wrong.
    /// </summary>
    protected internal override void OnNewDay()
    {
        foreach (var (id, letter) in Letters.All(Me).ToList())
            if (letter!["SendTime"].Long() > Me.LastSeen)
                letter["ValidTime"] = Now + Letters.Validity;
            else if (letter["IsRead"].Is() && letter["ValidTime"].Long() < Now)
                Letters.All(Me).Remove(id);
    }

    /// <summary>Returns [whether there is unread mail, how many letters].</summary>
    public object?[] CheckNewMail()
    {
        SendDueLetters();
        var unread = All.Count(letter => !letter["IsRead"].Is());
        return [unread > 0, unread];
    }

    public object?[] FetchMailList()
    {
        SendDueLetters();
        return [All];
    }

    /// <summary>Returns [text, gifts] and marks a letter without gifts as read.</summary>
    public object?[] GetMailDetail(int id)
    {
        var letter = Letter(id);
        if (letter.List("Attachment").Count == 0)
            letter["IsRead"] = true;
        return [letter["Text"], letter["Attachment"], null];
    }

    public object?[] GetAttachment(int id)
    {
        Take(Letter(id));
        return [Changes(), null];
    }

    /// <summary>
    /// [changes, letters, what was gained, what was not, equipment]. Letters without gifts stay unread for the player, and count as read when there is
    /// nothing else to take.
    /// </summary>
    public object?[] GetAllAttachment()
    {
        var unread = All.Where(letter => !letter["IsRead"].Is()).ToLookup(letter => letter.List("Attachment").Count > 0);
        var letters = unread[unread.Contains(true)].ToList();
        var gifts = letters.SelectMany(Take).ToList();
        return [Changes(), letters.Select(letter => letter["ID"]), gifts, new JsonArray(), new JsonArray()];
    }

    JsonObject Letter(int id) => All.FirstOrDefault(letter => letter["ID"].Int() == id) ?? throw new Refusal(Code.BadRequest);

    IReadOnlyCollection<Pair> Take(JsonObject letter)
    {
        TakeOnce(letter, "IsGetReward");
        letter["IsRead"] = true;
        return Give([.. letter.List("Attachment").Select(gift => new Pair(gift))]);
    }
}
