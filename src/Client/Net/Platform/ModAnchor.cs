/*
 * Passes requests to the platform through AnchorManager and gets the results in _AnchorCallback,
 * which the platform finds by object and method name. isTryShow marks a request without a result,
 * hasShow a stream on screen; together they decide whether ShowAnchor may ask again.
 */
namespace GameClient;

/// <summary>The live stream that some platforms offer. While it shows, the game is silent.</summary>
public class ModAnchor : ClientModule
{
    bool isTryShow, hasShow;

    public bool IsAnchorEnable => SDKManager.IsSupport("Anchor");

    protected override void OnCreated() => InitAnchor();

    public void InitAnchor()
    {
        if (!IsAnchorEnable)
            return;
        // The callback must be set before InitAnchor, since a platform may answer from within that
        // call, as TestPlatform does.
        ListenToAnchor();
        AnchorManager.InitAnchor();
    }

    void ListenToAnchor() => AnchorManager.SetAnchorCallback(Object.Name, nameof(_AnchorCallback));

    /// <summary>A second tap is ignored until the first has its result.</summary>
    public void ShowAnchor()
    {
        if (!IsAnchorEnable || isTryShow && !hasShow)
            return;
        isTryShow = true;
        ListenToAnchor(); // A platform may offer the stream only once the account is known.
        // Needs a chosen server and a loaded player, whose details identify the viewer.
        var (login, server, me) = (Client.Login.Info, Client.Network.NowServer!, Client.Me);
        AnchorManager.ShowAnchor(new JObject
        {
            ["User_ID"] = $"{login.UserID}", ["Account"] = login.Account, ["Avatar"] = me.Avatar?.Content.SpriteName,
            ["Server_ID"] = server.UUID, ["Server_Name"] = server.Name, ["Role_Id"] = me.PlayerID, ["Role_Name"] = me.GetNickName(),
        }.ToString());
    }

    protected override void OnPaused(bool paused)
    {
        if (!IsAnchorEnable)
            return;
        if (paused)
            AnchorManager.PauseAnchor();
        else
            AnchorManager.ResumeAnchor();
    }

    public void _AnchorCallback(string msg)
    {
        var answer = JObject.OptParse(msg);
        var code = answer["code"].OptEnum(AnchorResultCode.None);
        if (Client.Config.IsLogEnable)
            Log.Info($"_AnchorCallback code={code}, msg={answer["msg"].OptString()}");
        // Any result allows a new request, but only AnchorSuccess and AnchorClose change hasShow
        // and the sound; after AnchorFailed both stay as they were.
        isTryShow = false;
        if (code is AnchorResultCode.AnchorSuccess or AnchorResultCode.AnchorClose)
        {
            hasShow = code == AnchorResultCode.AnchorSuccess;
            AudioController.Instance.AllMute(hasShow);
        }
    }
}
