/*
 * Lists a player's letters, opens them and hands out their gifts. The flags IsRead and IsGetReward
 * inside each letter carry its state from one call to the next. Single and collective claims both
 * go through Take, which sets the flags.
 */
using Server.Game;

namespace Server.Modules;

sealed class MailModule : Module
{
    IEnumerable<JsonObject> All => Letters.All(Me).Select(letter => letter.Value!.AsObject());

    /// <summary>[is there a new letter, how many].</summary>
    public object?[] CheckNewMail() => [All.Any(letter => !letter["IsRead"].Is()), All.Count(letter => !letter["IsRead"].Is())];

    public object?[] FetchMailList()
    {
        // ToList ends the search before the first removal, as the letters must not change while
        // they are enumerated. A letter still counts as valid in the very second of its ValidTime.
        foreach (var old in All.Where(letter => letter["ValidTime"].Long() < Now).Select(letter => letter["ID"].Int().Key()).ToList())
            Letters.All(Me).Remove(old);
        return [All];
    }

    /// <summary>[text, gifts]; a letter without gifts is read now.</summary>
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

    /// <summary>[changes, letters, what was gained, what was not, equipment].</summary>
    public object?[] GetAllAttachment()
    {
        var letters = All.Where(letter => !letter["IsGetReward"].Is() && letter.List("Attachment").Count > 0).ToList();
        // ToList makes Take run here, so that the gifts are given before Changes() is called.
        var gifts = letters.SelectMany(Take).ToList();
        return [Changes(), letters.Select(letter => letter["ID"]), gifts, new JsonArray(), new JsonArray()];
    }

    JsonObject Letter(int id) => Letters.All(Me)[id.Key()] as JsonObject ?? throw new Refusal(Code.BadRequest);

    IReadOnlyCollection<Pair> Take(JsonObject letter)
    {
        TakeOnce(letter, "IsGetReward");
        letter["IsRead"] = true;
        return Give([.. letter.List("Attachment").Select(gift => new Pair(gift))]);
    }
}
