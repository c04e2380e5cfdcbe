/*
 * Turns calls about the session, the account, payments, missions and items into a name with JSON
 * values, and raises each at once for whoever has subscribed. Without a subscriber a report is
 * lost, as nothing is queued. The account ID is the state kept between calls: name, server and
 * level are dropped until SetAccountID has run, so it must come first.
 */
namespace GameClient;

/// <summary>Collects analytics. Nothing is sent anywhere; each report is only raised through <see cref="Reported"/>.</summary>
public static class AnalyticsMgr
{
    static string? account;

    /// <summary>Raised with the name and the values of each report.</summary>
    public static event Action<string, JObject>? Reported;

    public static void OnStart()
    {
        var (app, channel) = (SDKManager.GetTDAppID(), SDKManager.GetChannelName());
        // A missing ID or channel is logged, yet the start is still reported with the empty text.
        if (app == "")
            Log.Error("Analytics appid is null!");
        if (channel == "")
            Log.Error("Analytics channel is null!");
        Report("Start", new() { ["App"] = app, ["Channel"] = channel });
    }

    public static void OnUpdate() { }
    public static void OnEnd() => Report("End", []);

    public static void SetAccountID(string id)
    {
        // OnEnd does not clear this, so the account still counts after a pause and a new start.
        account = id;
        Report("Account", new() { ["ID"] = id });
    }

    public static void SetAccountName(string name) => OfAccount("AccountName", name);
    public static void SetServer(string server) => OfAccount("Server", server);
    public static void SetLevel(int level) => OfAccount("Level", level);

    /// <param name="amount">How many gems the player gets for it.</param>
    public static void Pay(string iapID, double price, double amount)
    {
        // Both reports carry the same new order number, so that a subscriber can match the success
        // to its request.
        var order = Guid.NewGuid().ToString();
        Report("ChargeRequest", new()
        {
            ["Order"] = order, ["IAP"] = iapID, ["Price"] = price, ["Currency"] = "CNY", ["Amount"] = amount, ["PaymentType"] = SDKManager.GetChannelName(),
        });
        Report("ChargeSuccess", new() { ["Order"] = order });
    }

    public static void Reward(double amount, string reason) => Report("Reward", new() { ["Amount"] = amount, ["Reason"] = reason });
    public static void Purchase(string item, int count, double price) => Report("Purchase", new() { ["Item"] = item, ["Count"] = count, ["Price"] = price });
    public static void Use(string item, int count) => Report("Use", new() { ["Item"] = item, ["Count"] = count });

    public static void MissionStart(string id) => Report("MissionStart", new() { ["ID"] = id });
    public static void MissionComplete(string id) => Report("MissionComplete", new() { ["ID"] = id });
    public static void MissionFail(string id, string reason) => Report("MissionFail", new() { ["ID"] = id, ["Reason"] = reason });

    /// <param name="param">Texts and numbers.</param>
    public static void Event(string id, Dictionary<string, object>? param = null)
    {
        var values = new JObject();
        foreach (var (key, value) in param ?? [])
            values[key] = JToken.Create(value);
        Report("Event", new() { ["ID"] = id, ["Values"] = values });
    }

    public static void Event(string id, Dictionary<string, object>? param, double amount)
    {
        // The entry goes into the caller's own dictionary and replaces an "Amount" already there.
        param ??= [];
        param["Amount"] = amount;
        Event(id, param);
    }

    static void OfAccount(string what, JToken value)
    {
        if (account != null)
            Report(what, new() { ["Value"] = value });
    }

    static void Report(string what, JObject values) => Reported?.Invoke(what, values);
}
