/*
 * Fills one server row and passes a tap on to the network client. List rows arrive through
 * OnSetItemData, while ServerList calls SetServerItemData directly for the last server. Both ways
 * store the record that Choose reads later.
 */
namespace GameUI;

/// <summary>Shows a server and the player's character on it. A tap chooses the server.</summary>
public class ServerItem : BaseLoopListItem
{
    const string HeadAtlas = "UI_Atlas_Icon_Head", Head = "Icon_Head_", UnknownHead = "Icon_Head_500001";

    public Text txtName;

    /// <summary>The parent object is the frame; hide the parent to hide both.</summary>
    public Text txtTag;
    public Text txtLevel;
    public Image imgState;
    public Image imgVip;
    public Image imgIcon;
    public Image? imgSelectedTag;
    public SceneObject? goNewTag;
    public SceneObject? goRepairing;
    public SceneObject? goPlayerInfo;

    /// <summary>The colour of the server's number.</summary>
    public string numberColor = "#B22C26";

    ServerInfo? serverInfo;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        SetServerItemData((ServerInfo?)obj);
    }

    public void SetServerItemData(ServerInfo? info)
    {
        serverInfo = info;
        // The visibility of the parts is set before the early return, because a row given null
        // must hide what an earlier server showed.
        imgState.Object.Active = info != null;
        txtTag.Place.Parent!.Object.Active = info is { HasTag: true };
        txtName.Value = "";
        Show(goPlayerInfo, info?.MeInfo != null);
        Show(goNewTag, info?.State == ServerState.NewServer);
        Show(goRepairing, info?.State == ServerState.Repairing);
        // An empty row needs the null check: with no current server, both IDs would be null and
        // count as equal.
        if (imgSelectedTag)
            Show(imgSelectedTag.Object, info != null && info.ID == Client.Network.NowServer?.ID);
        if (info == null)
            return;
        imgState.Sprite = AtlasManager.GetSprite(UIData.GetServerStateTag(info.State));
        txtName.Value = $"<color={numberColor}>{info.ID}区</color> {info.Name}";
        txtTag.Value = info.ShownTag;
        if (info.MeInfo is { } me)
            ShowPlayer(me);
    }

    static void Show(SceneObject? part, bool visible)
    {
        if (part)
            part.Active = visible;
    }

    void ShowPlayer(ServerPlayerInfo me)
    {
        var heads = UResources.Load<AtlasData>("Atlas/" + HeadAtlas)!;
        var head = heads.GetSpriteByName(Head + me.AvatarID);
        // An avatar without a picture of its own in the atlas gets the UnknownHead one.
        imgIcon.Sprite = head ? head : heads.GetSpriteByName(UnknownHead);
        txtLevel.Value = $"{me.Level}级";
        // Levels up to 1 have no badge; level 2 shows Icon_level_2.
        imgVip.Object.Active = me.VIPLevel > 1;
        if (me.VIPLevel > 1)
            imgVip.Sprite = AtlasManager.GetSprite($"Icon_level_{me.VIPLevel}");
    }

    public void Choose()
    {
        // A row without a server ignores the tap.
        if (serverInfo == null)
            return;
        Client.Network.SelectServer(serverInfo.Index);
        EnterServer.Show();
    }
}
