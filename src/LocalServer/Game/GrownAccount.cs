using System.Text.Json;
using System.Text.Json.Serialization;

namespace Server.Game;

/// <summary>
/// What the account <c>grown</c> has, from <c>content/accounts/grown.json</c>. Friends are numbers of the thirty who are always there,
/// and a request's value says how many seconds ago it came.
/// </summary>
sealed record GrownAccount(
    int Level, int LastStage, int Days, JsonObject Profile, long Gold, int Stamina, int SkillPoints, int AdventureValue, Dictionary<string, int> CardDays,
    GrownAccount.Fighter[] Team, GrownAccount.Fighter[] Others, int[] Beginners, int[] Copies,
    Dictionary<ItemKind, long> Amounts, Dictionary<int, long> Items,
    int[] Friends, Dictionary<int, int> Requests, int[] Blocked, GrownAccount.Conversation Talk, GrownAccount.Letter[] Letters)
{
    static readonly JsonSerializerOptions options = new()
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow, RespectRequiredConstructorParameters = true, Converters = { new JsonStringEnumConverter() },
    };

    /// <param name="Rank">Null for the rank that the hero comes with.</param>
    public sealed record Fighter(int Kind, int Rating, int Level, int? Rank = null);

    public sealed record Conversation(int With, string Asked, string Answer);

    public sealed record Letter(string Title, string Sender, string Text, int Item = 0, long Amount = 0);

    public static GrownAccount Read(ContentFiles content) => JsonSerializer.Deserialize<GrownAccount>(content.Read("accounts/grown.json")!, options)!;
}
