using GameUI;
using ZorvPlugin.Pack.Socket;

namespace GameClient;

/// <summary>
/// The features' connection to the game server. <see cref="AddPack"/> sends a request and <see cref="RegisterRPC"/> registers a
/// handler for pushes.
/// </summary>
public class ModDataPack : ClientModule, IWebSocketPackListener
{
    readonly List<PackItem> lost = [];
    NoticeTipData? retryQuestion;

    /// <summary>The game signs in again and asks for what it has missed. The next line does that anew.</summary>
    bool isNewLine;

    static WebSocketPack Transport => WebSocketPack.Ins;
    bool IsAskingToRetry => NoticeTip.TipDatas.Contains(retryQuestion!);

    /// <summary>Whether the connection is open.</summary>
    public bool Inited { get; private set; }

    /// <summary>A request is under way or queued. Requests that are held back don't count.</summary>
    public bool IsBusy => Transport.IsSending || FindPack(static pack => !pack.NotAutoSend) != null;

    /// <summary>Prepares the transport for the signed-in account and the chosen server. The first request opens the connection.</summary>
    public void InitPack()
    {
        var login = Client.Login.Info;
        var config = new PackConfig
        {
            PackURL = Client.Network.NowServer!.URL,
            UserID = login.UserID,
            Token = login.Token,
            IsEncrypt = Client.Config.IsPackEncrypt,
            IsLogEnable = Client.Config.IsLogEnable,
        };
        Transport.Init(config, this);
    }

    /// <summary>Signs in at the chosen server without entering the game.</summary>
    public void Connect()
    {
        InitPack();
        AddPack(NewReConnect());
    }

    /// <summary>One request is under way at a time. Adding it again before it is sent moves it to the end.</summary>
    public void AddPack(PackItem pack) => Transport.AddPack(pack, false, false);

    /// <summary>Sends a request in one call.</summary>
    /// <param name="onSuccess">Receives the data of a successful reply.</param>
    /// <param name="onDone">Runs afterwards and receives whether the request succeeded.</param>
    /// <param name="silent">Whether to show neither the waiting sign nor errors.</param>
    /// <param name="mustArrive">See <see cref="PackItem.MustArrive"/>.</param>
    /// <param name="owner">Who waits for <paramref name="onDone"/>, which is dropped once the owner is destroyed.</param>
    public void Request(
        string module, string action, JArray? arguments, Action<JArray>? onSuccess = null, Action<bool>? onDone = null,
        bool silent = false, bool mustArrive = false, Component? owner = null) => AddPack(new()
    {
        M = module, A = action, P = arguments, OnDone = onDone, NotShowWating = silent, MustArrive = mustArrive, Owner = owner,
        CallBack = pack =>
        {
            if (pack.Success)
                onSuccess?.Invoke(pack.Msg!);
        },
    });

    /// <summary>Sends the requests that were held back.</summary>
    public void AddAllWait() => Transport.AddAllWait();

    /// <summary>Calls back once all queued requests have their results, with true if all succeeded.</summary>
    public void AddCallBack(Action<bool>? onDone) => Transport.AddBatchCallback(onDone);

    /// <summary>Finds a request that is not sent yet, so that it can still be changed.</summary>
    public PackItem? FindPack(Predicate<PackItem> find) => Transport.Find(find);

    /// <summary>Removes matching requests that are not sent yet.</summary>
    public void RemovePack(Predicate<PackItem> find) => Transport.RemoveAll(find);

    /// <param name="rpcName">The server's module and action: "Item.ChangeAmount".</param>
    /// <param name="func">Replaces an earlier handler of the same name.</param>
    public void RegisterRPC(string rpcName, Action<JArray> func) => Transport.RegisterRPC(rpcName, func);
    public void RemoveRPC(string rpcName) => Transport.RemoveRPC(rpcName);

    /// <summary>Forgets all requests, without their callbacks, and closes the connection.</summary>
    public void ClearPack()
    {
        Transport.ResetClient();
        OnClose();
    }

    public void OnConnected()
    {
        isNewLine = true;
        Client.EventMgr.SendEvent(EventEnum.System_WsClientConnected);
        Inited = true;
        if (Client.Ins.IsSignedIn)
            Transport.AddPack(NewReConnect(), true, false);
        isNewLine = false;
    }

    static PackItem NewReConnect()
    {
        var login = Client.Login.Info;
        return new() { M = "System", A = "ReConnect", P = [long.Parse(Client.Network.NowServer!.UUID), login.UserID.ToString(), login.Token] };
    }

    public void OnClose()
    {
        Client.EventMgr.SendEvent(EventEnum.System_WsClientClosed);
        Inited = false;
    }

    public void OnDisconnected(string info)
    {
        ClearPack();
        Client.Login.Logout();
        NoticeTip.Tell(info);
    }

    public void OnHeard() => Client.Ins.CheckNotify();

    public void OnRequest(PackItem pack)
    {
        pack.EndsWithLine |= isNewLine;
        pack.HasWaiting = !pack.NotShowWating && Client.Network.IsShowWaiting && !IsAskingToRetry; // The sign would cover the question.
        if (pack.HasWaiting)
            Client.Network.ShowWaiting();
        Client.EventMgr.SendEvent(EventEnum.System_PackOnRequest, pack);
    }

    public bool OnResponse(int index, PackItem pack)
    {
        if (pack.HasWaiting)
            Client.Network.CloseWaiting();
        Client.EventMgr.SendEvent(EventEnum.System_PackOnResponse, pack);
        if (Client.Config.IsLogEnable)
            Note(pack);
        var asksPlayer = pack is { IsLost: true, AsksAfterLoss: true };
        if (index == 0 && (asksPlayer || !pack.NotShowWating))
            ShowError(pack);
        return asksPlayer;
    }

    /// <summary>Tells the player why a request failed, in the way that its error asks for.</summary>
    public void ShowError(PackItem pack)
    {
        var error = pack.RetCode;
        switch (error.Type)
        {
            case ErrorCodeType.Tip:
                TextTip.Show(error.Info);
                break;
            case ErrorCodeType.Logout:
                Client.Login.Logout();
                goto case ErrorCodeType.Notify;
            case ErrorCodeType.Notify:
                NoticeTip.Tell(error.Info);
                break;
            case ErrorCodeType.Retry:
                Client.Network.StopWaiting();
                AskToRetry(pack);
                break;
        }
    }

    /// <summary>One question stands for all requests that are lost before it is answered.</summary>
    void AskToRetry(PackItem pack)
    {
        lost.Remove(pack);
        lost.Add(pack);
        if (IsAskingToRetry)
            return;
        retryQuestion = new(pack.RetCode.Info, 2, "重试", "退出", RetryLost, Client.Login.Logout) { NeedsAnswer = true, IsBackOk = true };
        NoticeTip.Show(retryQuestion);
    }

    void RetryLost()
    {
        retryQuestion = null;
        for (var i = lost.Count - 1; i >= 0; i--) // Each goes ahead of all others, so the first comes last.
            Transport.Retry(lost[i]);
        lost.Clear();
    }

    static void Note(PackItem pack)
    {
        var text = $"Pack({pack.id})[{pack.M}.{pack.A}] P={pack.LoggedArguments}";
        if (pack.Success)
            Log.Info($"[WsClient] {text}\nResponse={pack.Response}");
        else
            Log.Error($"[Client] {text} Error! {pack.RetCode.Code}:{pack.RetCode.Desc}\nResponse={pack.Response}");
    }
}
