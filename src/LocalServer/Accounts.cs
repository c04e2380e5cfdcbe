using System.Security.Cryptography;
using Server.Game;

namespace Server;

/// <summary>The registered accounts. Passwords are stored only as salted hashes.</summary>
sealed class Accounts(Storage storage)
{
    /// <summary>The built-in account of an advanced player; it needs no registration.</summary>
    public const string Grown = "grown";

    /// <summary>The built-in account that is reset at each sign-in.</summary>
    public const string New = "new";

    public JsonObject Register(string name, string password, string kind = "own")
    {
        if (name.Trim() == "" || name.Length > 32 || password == "")
            throw new Refusal(Code.BadAccount);
        if (storage.Find(Key(kind, name)) is not null)
            throw new Refusal(Code.AccountTaken);

        var salt = RandomNumberGenerator.GetBytes(16);
        var account = new JsonObject
        {
            ["ID"] = storage.Open("accounts", () => new() { ["Last"] = 10000 }).Count("Last"), ["Name"] = name, ["Kind"] = kind,
            ["Salt"] = Convert.ToBase64String(salt), ["Hash"] = Convert.ToBase64String(Hash(password, salt)),
        };
        storage.Put(Key(kind, name), account);
        storage.Put($"user/{account["ID"]}", new() { ["Account"] = Key(kind, name) });
        return SignedIn(account);
    }

    public JsonObject SignIn(string name, string password, string kind = "own") =>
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
    public JsonObject Known(string service, string id) =>
        storage.Find(Key(service, id)) is { } account ? SignedIn(account) : Register(id, NewSecret(), service);

    /// <summary>Returns the account with this id if the token is its latest one, or else null.</summary>
    public JsonObject? Find(string user, string token) =>
        storage.Find($"user/{user}") is { } entry && storage.Find(entry["Account"].Text()) is { } account && token != "" && account["Token"].Text() == token
            ? account : null;

    /// <summary>Returns the name of the token's account, or an empty string.</summary>
    public string Holder(string token) => Find(token.Split('-')[0], token)?["Name"].Text() ?? "";

    /// <summary>Returns <see cref="Grown"/> or <see cref="New"/> for these two, and null for all others, also for their namesakes at other services.</summary>
    public static string? BuiltIn(JsonObject account) =>
        account["Kind"].Text() == "own" && account["Name"].Text() is (Grown or New) and var name ? name : null;

    public static string NewSecret() => RandomNumberGenerator.GetHexString(32, lowercase: true);

    static JsonObject SignedIn(JsonObject account)
    {
        account["Token"] = $"{account["ID"]}-{NewSecret()}";
        return account;
    }

    static string Key(string kind, string name) => $"account/{kind}/{name.ToLowerInvariant()}";

    static byte[] Hash(string password, byte[] salt) => Rfc2898DeriveBytes.Pbkdf2(password, salt, 100_000, HashAlgorithmName.SHA256, 32);
}
