using System.Security.Cryptography;
using System.Text;
using Server.Game;

namespace Server;

/// <summary>The registered accounts. Passwords and tokens are stored only as hashes.</summary>
sealed class Accounts(Storage storage)
{
    /// <summary>The built-in account of an advanced player; it needs no registration.</summary>
    public const string Grown = "grown";

    /// <summary>The built-in account that is reset at each sign-in.</summary>
    public const string New = "new";

    const string GuestName = "游客";
    const int GuestDigits = 8;

    public Session Register(string name, string password, string kind = "own")
    {
        if (name.Trim() == "" || name.Length > 32 || password == "")
            throw new Refusal(Code.BadAccount);
        if (storage.Find(Key(kind, name)) is not null)
            throw new Refusal(Code.AccountTaken);

        var account = new JsonObject
        {
            ["ID"] = storage.Open("accounts", () => new() { ["Last"] = 10000 }).Count("Last"), ["Name"] = name, ["Kind"] = kind,
        };
        SetPassword(account, password);
        storage.Put(Key(kind, name), account);
        storage.Put($"user/{account["ID"]}", new() { ["Account"] = Key(kind, name) });
        return SignedIn(account);
    }

    /// <summary>
    /// Signs the guest of this machine in, with a new password, because the client may have forgotten him. Older saves can hold several; he
    /// is the one who has come farthest.
    /// </summary>
    public Session Guest(string password)
    {
        if (storage.Names(Key("own", GuestName)).Select(storage.Find).Where(IsGuest!).MaxBy(Level!) is not { } account)
            return Register(GuestName + NewSecret()[..GuestDigits], password);
        SetPassword(account, password);
        return SignedIn(account);
    }

    public Session SignIn(string name, string password, string kind = "own") =>
        kind == "own" && name is Grown or New && storage.Find(Key(kind, name)) is null ? Register(name, password)
            : SignedIn(Check(name, password, kind));

    /// <summary>Returns the account if the password is correct.</summary>
    public JsonObject Check(string name, string password, string kind = "own")
    {
        if (storage.Find(Key(kind, name)) is not { } account)
            throw new Refusal(Code.NoSuchAccount);
        if (!CryptographicOperations.FixedTimeEquals(Convert.FromBase64String(account["Hash"].Text()), Hash(password, Convert.FromBase64String(account["Salt"].Text()))))
            throw new Refusal(Code.WrongPassword);
        return account;
    }

    /// <summary>Returns the game account of a user whom another service has authenticated.</summary>
    public Session Known(string service, string id) =>
        storage.Find(Key(service, id)) is { } account ? SignedIn(account) : Register(id, NewSecret(), service);

    /// <summary>Returns the account with this id if the token is its latest one, or else null.</summary>
    public JsonObject? Find(string user, string token) =>
        storage.Find($"user/{user}") is { } entry && storage.Find(entry["Account"].Text()) is { } account && account["Token"].Text() == Digest(token)
            ? account : null;

    /// <summary>Returns the name of the token's account, or an empty string.</summary>
    public string Holder(string token) => Find(token.Split('-')[0], token)?["Name"].Text() ?? "";

    /// <summary>Returns <see cref="Grown"/> or <see cref="New"/> for these two, and null for all others, also for their namesakes at other services.</summary>
    public static string? BuiltIn(JsonObject account) =>
        account["Kind"].Text() == "own" && account["Name"].Text() is (Grown or New) and var name ? name : null;

    public static bool IsGuest(JsonObject account) =>
        account["Kind"].Text() == "own" && account["Name"].Text() is var name && name.Length == GuestName.Length + GuestDigits
        && name.StartsWith(GuestName, StringComparison.Ordinal) && name[GuestName.Length..].All(char.IsAsciiHexDigitLower);

    public static string NewSecret() => RandomNumberGenerator.GetHexString(32, lowercase: true);

    int Level(JsonObject account) => Zone.All.Max(zone => storage.Find($"player/{zone.Player(account["ID"].Long())}")?["Player"]?["Level"].Int() ?? 0);

    static Session SignedIn(JsonObject account)
    {
        var token = $"{account["ID"]}-{NewSecret()}";
        account["Token"] = Digest(token);
        return new(account, token);
    }

    static void SetPassword(JsonObject account, string password)
    {
        var salt = RandomNumberGenerator.GetBytes(16);
        (account["Salt"], account["Hash"]) = (Convert.ToBase64String(salt), Convert.ToBase64String(Hash(password, salt)));
    }

    static string Digest(string token) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(token)));

    static string Key(string kind, string name) => $"account/{kind}/{name.ToLowerInvariant()}";

    static byte[] Hash(string password, byte[] salt) => Rfc2898DeriveBytes.Pbkdf2(password, salt, 100_000, HashAlgorithmName.SHA256, 32);
}
