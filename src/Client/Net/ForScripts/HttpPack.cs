/*
 * Queues requests and posts them to the server as one batch. Init supplies the config and listener
 * that sending relies on, so it comes first. AddPack fills waitList; OnFrame or a caller then
 * starts Send, which moves the items to sendList and posts them. OnResponse matches answers to
 * items by id, and failures pass through errorList, where the listener decides whether an item is
 * queued again or gets its callback. IsSending holds back the next batch until the response has
 * been dealt with.
 */
using ZorvPlugin.Http;

namespace ZorvPlugin.Pack.Http;

/// <summary>Carries requests to a game server that speaks HTTP: all that is queued goes out together, as one form.</summary>
public class HttpPack : Component
{
    static HttpPack? _ins;

    readonly List<PackItem> waitList = [], sendList = [], errorList = [];
    readonly List<BatchSendCallback> batchCallbackList = [];

    PackConfig config;
    IHttpPackListener listener;
    bool IsSending;
    /// <summary>
    /// AutoSendPacks counts queued items that ask to be sent without a call to Send; at zero,
    /// OnFrame leaves the queue waiting.
    /// </summary>
    int AutoSendPacks, nowPackID = 1;
    string? sendingContent;

    public static HttpPack Ins
    {
        get
        {
            if (!_ins)
                _ins = ServiceObject.Add<HttpPack>();
            return _ins;
        }
    }

    public void Init(PackConfig config, IHttpPackListener listener) => (this.config, this.listener) = (config, listener);

    public void AddPack(PackItem pack)
    {
        // An id of -1 means none is assigned yet. The counter gives 1, then 2; an id set by the
        // caller does not advance it.
        if (pack.id == -1)
            pack.id = GetNextPackID();
        // A duplicate of a queued id is logged and dropped, and its callback does not run.
        if (GetPackItem(pack.id) != null)
        {
            Log.Error($"[HttpPack] pack id {pack.id} already exist!");
            return;
        }
        waitList.Add(pack);
        if (!pack.NotAutoSend)
            AutoSendPacks++;
    }

    /// <summary>Calls back once all requests that are queued now have their results.</summary>
    public void AddBatchCallback(Action<bool>? onDone)
    {
        var batch = new BatchSendCallback(onDone);
        // Added behind the caller's onDone, so the batch leaves the list after that has run.
        batch.OnDone += _ => batchCallbackList.Remove(batch);
        batchCallbackList.Add(batch);
        foreach (var pack in waitList)
            batch.AddPack(pack);
    }

    public PackItem? GetPackItem(int id) => waitList.Find(pack => pack.id == id);
    public List<PackItem> GetWaitList() => waitList;
    public int GetNowPackID() => nowPackID;
    public int GetNextPackID() => nowPackID++;

    protected override void OnFrame()
    {
        if (AutoSendPacks > 0)
            Send();
    }

    /// <summary>Sends all queued and held-back requests, unless a batch is already under way.</summary>
    public void Send()
    {
        // Leaves before the counter is reset: two automatic items added during a request keep it
        // at 2, and a frame after the response sends both together.
        if (IsSending)
            return;
        AutoSendPacks = 0;
        if (waitList.Count == 0)
            return;
        IsSending = true;
        sendList.AddRange(waitList);
        waitList.Clear();
        foreach (var pack in sendList)
            pack.SendTimes++;
        sendingContent = JArray.From(sendList, pack => pack.ToJson()).ToString();
        Note("SendContent:" + sendingContent);

        var form = new Dictionary<string, string>
        {
            ["player_id"] = config.UserID.ToString(),
            ["token"] = config.Token,
            ["pack"] = config.Encode(sendingContent),
        };
        listener.OnStartSend(sendList);
        HttpManager.SimplePost(config.PackURL, form, OnResponse);
    }

    /// <summary>Drops all requests. Batch callbacks stay registered.</summary>
    public void Clear()
    {
        waitList.Clear();
        sendList.Clear();
        errorList.Clear();
        sendingContent = null;
        AutoSendPacks = 0;
        IsSending = false;
    }

    public void OnResponse(string? error, WebRequest www)
    {
        // The listener gets the batch before answers are applied and sendList is emptied.
        listener.OnEndSend(sendList);
        if (string.IsNullOrEmpty(error))
            Answer(www.Text);
        else
        {
            Log.Error($"[HttpPack] network error: {error}  Pack={sendingContent}");
            Fail(ErrorCode.NET_CONNECT_ERROR);
        }
        // IsSending is still true here, so a Send from an error callback returns at once.
        HandleErrors();
        sendingContent = null;
        IsSending = false;
    }

    /// <summary>An object with the answer to each item, as text, under the item's id.</summary>
    void Answer(string text)
    {
        JObject answers;
        try
        {
            text = config.Decode(text);
            Note("ResponseContent:" + text);
            answers = JObject.Parse(text);
        }
        catch (Exception e)
        {
            Log.Exception(e);
            // Shows the decoded text if parsing failed, but the raw text if Decode itself threw.
            Log.Error("[HttpPack] json err! content=" + text);
            Fail(ErrorCode.NET_MSG_ERROR);
            return;
        }
        foreach (var pack in sendList)
        {
            pack.SetNetMsg(answers[pack.id].GetString());
            var isAnswered = pack.Success;
            if (isAnswered && pack.InvokeCallback())
            {
                listener.OnFinish(pack);
                continue;
            }
            if (isAnswered)
                pack.OnDone = null; // It has run, and only the callback runs again.
            errorList.Add(pack);
        }
        sendList.Clear();
    }

    void Fail(ErrorCode error)
    {
        foreach (var pack in sendList)
            pack.RetCode = error;
        errorList.AddRange(sendList);
        sendList.Clear();
    }

    void HandleErrors()
    {
        var held = new List<PackItem>();
        for (var i = 0; i < errorList.Count; i++)
            if (listener.OnErrorResponse(i, errorList[i]))
                held.Add(errorList[i]);
            else
                errorList[i].InvokeCallback();
        errorList.Clear();
        // Held items go in front in their order: 3 and 5 held with 7 waiting give 3, 5, 7.
        // AutoSendPacks stays unchanged, so they leave with the next automatic item or an explicit
        // Send.
        waitList.InsertRange(0, held);
    }

    /// <summary>Writes a line to the log when logging is on.</summary>
    void Note(string text)
    {
        if (config.IsLogEnable)
            Log.Info("[HttpPack] " + text);
    }
}
