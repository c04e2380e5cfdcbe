using System.Security.Cryptography;
using Server.Game;

namespace Server;

/// <summary>Who may sign in. Passwords are kept only as salted hashes.</summary>
sealed class Accounts(Storage storage)
{
    /// <summary>An account of this name has played for long; it is there without a registration.</summary>
    public const string Grown = "grown";

    /// <summary>An account of this name starts afresh at each sign-in; it too is always there.</summary>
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

    /// <summary>The account, when the password is right.</summary>
    public JsonObject Check(string name, string password, string kind = "own")
    {
        if (storage.Find(Key(kind, name)) is not { } account)
            throw new Refusal(Code.NoSuchAccount);
        if (!CryptographicOperations.FixedTimeEquals(Convert.FromBase64String(account["Hash"].Text()), Hash(password, Convert.FromBase64String(account["Salt"].Text()))))
            throw new Refusal(Code.WrongPassword);
        return account;
    }

    /// <summary>The game's account of somebody whom another service has signed in.</summary>
    public JsonObject Known(string service, string id) =>
        storage.Find(Key(service, id)) is { } account ? SignedIn(account) : Register(id, NewSecret(), service);

    /// <summary>The account with this id that was signed in last with this token, none otherwise.</summary>
    public JsonObject? Find(string user, string token) =>
        storage.Find($"user/{user}") is { } entry && storage.Find(entry["Account"].Text()) is { } account && token != "" && account["Token"].Text() == token
            ? account : null;

    /// <summary>The name of the account that holds this token, empty when none does.</summary>
    public string Holder(string token) => Find(token.Split('-')[0], token)?["Name"].Text() ?? "";

    public static string NewSecret() => RandomNumberGenerator.GetHexString(32, lowercase: true);

    static JsonObject SignedIn(JsonObject account)
    {
        account["Token"] = $"{account["ID"]}-{NewSecret()}";
        return account;
    }

    static string Key(string kind, string name) => $"account/{kind}/{name.ToLowerInvariant()}";

    static byte[] Hash(string password, byte[] salt) => Rfc2898DeriveBytes.Pbkdf2(password, salt, 100_000, HashAlgorithmName.SHA256, 32);
}
