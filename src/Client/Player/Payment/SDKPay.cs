/*
 * Keeps each request in orderReqList until it has a result or runs out of time. Pay registers it
 * and then spends tickets or calls the platform. A result comes from the ticket reply, the
 * platform's callback or the poll, and is only noted in the request. OnFrame drives the rest:
 * CloseFinished removes settled requests and runs their callbacks, and CheckOrders asks the order
 * service about those still open.
 */
using GameUI;
using ZorvPlugin.Http;

namespace GameClient;

/// <summary>Pays with cash tickets or through the platform, and polls the order service until each payment has a result.</summary>
public sealed class SDKPay : Component, IPayPlugin
{
    /// <summary>Seconds of server time after which an unanswered request is dropped.</summary>
    const int maxQueryTime = 200;

    /// <summary>Seconds between two polls.</summary>
    const float deltaQueryTime = 3;

    /// <summary>
    /// Keyed by CpOrderID, the number by which the order service knows the request too.
    /// </summary>
    readonly OrderedDictionary<string, PayOrderReq> orderReqList = [];

    /// <summary>The platform's results name no order, so they go to the newest payment.</summary>
    PayOrderReq? currentReq;
    /// <summary>
    /// Seconds of real time since the last poll; it stands still while a poll is under way.
    /// </summary>
    float markTime;
    /// <summary>
    /// True from sending a poll to its answer. Meanwhile OnFrame does nothing, so polls don't
    /// overlap and callbacks wait.
    /// </summary>
    bool isChecking;

    public bool IsPaying => false;

    /// <summary>
    /// The platform gets both names as text, so the object must keep the name it has here.
    /// </summary>
    protected override void OnStarted() => SDKManager.SetOrderCallback(Object.Name, nameof(_IAPCallback));

    public void Pay(PayOrderReq req, Action<bool> onDone)
    {
        var isPlatformAccount = Client.Config.IsThirdLogin && !Client.Config.IsQeldPassEnable;
        // Accounts of the platform skip this check. Others need a bound card or the exemption;
        // without either, nothing is registered or paid.
        if (!isPlatformAccount && Client.Login.Info is { IsBindCard: false, PaysWithoutCard: false })
        {
            BindCardUI.Show();
            return;
        }
        // Callback and registration come before the payment, because CloseFinished reports only on
        // requests in the list.
        req.Callback = onDone;
        orderReqList[req.CpOrderID] = req;
        if (Client.Bag.CheckCashTicket((int)req.Price))
        {
            currentReq = req;
            Greetings.GuardPresses(); // Tickets pay at once, so a double click would pay twice.
            Client.IAP.ConsumeCashTicket(req.CpOrderID, req.SetResult);
        }
        else
            SDK_Pay(req);
    }

    void SDK_Pay(PayOrderReq req)
    {
        if (!Client.Config.IsOrderEnable)
        {
            // The refusal is only noted; CloseFinished passes it to the caller in a later frame.
            req.SetResult(false);
            return;
        }
        // Set before the platform is called, since PayCallback assigns the result to this request.
        currentReq = req;
        SDKManager.Order(PayInfo(req).ToString());
    }

    /// <summary>
    /// Needs a chosen server. Order_Ext is JSON stored as a string within the JSON, and the price
    /// is the one the server issued, not the one in the table.
    /// </summary>
    static JObject PayInfo(PayOrderReq req)
    {
        var me = Client.Me;
        var server = Client.Network.NowServer!;
        return new()
        {
            ["CpOrder_Id"] = req.CpOrderID,
            ["Order_Ext"] = req.Ext.ToString(),
            ["Product_Id"] = $"{req.Data.ID}",
            ["Product_Name"] = req.Data.Name,
            ["Product_Desc"] = req.Data.Description,
            ["Product_Price"] = req.Price.ToString(),
            ["Product_Count"] = $"{req.Count}",
            ["Server_Id"] = server.UUID,
            ["Server_Name"] = server.Name,
            ["Open_Id"] = Client.Login.Info.OpenUID,
            ["Role_Id"] = me.PlayerID,
            ["Role_Name"] = me.GetNickName(),
            ["Role_Level"] = $"{(int)me.Level}",
            ["Role_Balance"] = $"{me.Gem.Amount}",
            ["Role_VIP"] = $"{me.VIPLevel}",
            ["Role_Guild"] = me.Guild?.Name ?? "null",
            ["Role_Power"] = me.GetTotalBattlePower(),
            ["Role_CreateTime"] = me.CreateAt,
            ["SelfPay"] = Client.FuncMgr.FuncConfig["SelfPay"].OptBool(true).ToString(),
        };
    }

    /// <summary>The platform calls this method by its name.</summary>
    public void _IAPCallback(string text)
    {
        var result = JObject.OptParse(text);
        var code = (OrderResultCode)result["code"].OptInt(0);
        if (Client.Config.IsLogEnable)
            Log.Info($"_IAPCallback code={code}, msg={result["msg"].OptString()}");
        // Other codes leave the request open, for the poll or the time limit to settle.
        if (code is OrderResultCode.OrderSuccess or OrderResultCode.OrderFailed)
            PayCallback(code == OrderResultCode.OrderSuccess);
    }

    /// <summary>
    /// The first result stands: a request that already has one isn't changed from here.
    /// </summary>
    public void PayCallback(bool isSuccess)
    {
        if (currentReq is not { HasBack: false } req)
            return;
        req.SetResult(isSuccess);
        orderReqList[req.CpOrderID] = req; // The player may have paid after the request was dropped.
    }

    protected override void OnFrame()
    {
        if (isChecking)
            return;
        // Finished requests are closed before the poll, so the service isn't asked about them
        // again.
        if (orderReqList.Count > 0)
            CloseFinished();
        if (markTime < deltaQueryTime)
        {
            markTime += Time.RealDelta;
            return;
        }
        markTime = 0;
        if (orderReqList.Count > 0)
            CheckOrders();
    }

    void CloseFinished()
    {
        // Works on a copy, because the loop removes entries and a callback may start another
        // payment.
        foreach (var req in orderReqList.Values.ToArray())
        {
            // With a limit of 200, a request created at 1000 is kept up to 1200 and dropped at
            // 1201 if it has no result.
            if (!req.HasBack && req.CreateTime + maxQueryTime >= Client.System.NowTimeStamp)
                continue;
            // Removed before the callback runs, so a callback that throws isn't called again in
            // the next frame.
            orderReqList.Remove(req.CpOrderID);
            if (req.HasBack)
                req.InvokeCallback();
        }
    }

    void CheckOrders()
    {
        var asked = orderReqList.Values.ToArray();
        var url = Client.Config.OrderURL;
        if (Client.Config.IsLogEnable)
            Log.Info("[Client] CheckOrderList URL=" + url);
        isChecking = true;
        HttpManager.SimplePost(url, [new("orders", JArray.From(asked, req => req.CpOrderID).ToString())], (error, www) =>
        {
            // Cleared before the error check, or a failed poll would stop polling and closing for
            // good. After an error the requests stay as they are until the next poll.
            isChecking = false;
            if (error != null)
                Log.Error(error);
            else
                ApplyStates(asked, www.Text);
        });
    }

    /// <summary>The reply says nothing of requests that were opened after the poll, and is older than results that came meanwhile.</summary>
    void ApplyStates(PayOrderReq[] asked, string reply)
    {
        const int paid = 1;
        if (Client.Config.IsLogEnable)
            Log.Info("[Client] CheckOrderList: " + reply);
        // A reply that can't be read changes nothing.
        if (JObject.OptParse(reply, null) is not { } states)
            return;
        foreach (var req in asked)
        {
            // If A, B and C were asked and the reply is {"A":1,"B":0}, A is paid, B stays open and
            // C is dropped without a callback. Paid is tested first, so it also overrides a
            // failure that the platform reported during the poll.
            if (states[req.CpOrderID].OptInt(0) == paid)
                req.SetResult(true);
            else if (!req.HasBack && !states.Keys.Contains(req.CpOrderID))
                orderReqList.Remove(req.CpOrderID);
        }
    }

    public string GetPaidOrder() => SDKManager.IsSupport("GetPaidOrder") ? SDKManager.GetPaidOrder() : "";

    /// <summary>
    /// Passes on the receipts that ModIAP.VerifyOrder collected from the server's reply, as JSON
    /// text.
    /// </summary>
    public void ConsumeOrder(JObject result)
    {
        if (SDKManager.IsSupport("ConsumeOrder"))
            SDKManager.ConsumeOrder(result.ToString());
    }

    /// <summary>
    /// A poll under way may still mark the cleared requests, but their callbacks no longer run
    /// because they have left the list.
    /// </summary>
    public void ResetState()
    {
        orderReqList.Clear();
        // Without a current request, a late result from the platform is ignored.
        currentReq = null;
    }
}
