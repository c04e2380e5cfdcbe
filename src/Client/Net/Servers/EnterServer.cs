namespace GameUI;

/// <summary>The last page before the game: shows the chosen server and enters it.</summary>
public class EnterServer : LoadUI
{
    public const string ITEM_NAME = "UI/Load/EnterServer";
    public static BaseUIInfo ThisInfo = new(UIType.Load_EnterServer, [UIItemName.LOAD_HOMEPAGE, ITEM_NAME]);

    public Text txtCurrentServer;

    /// <summary>The parent object is the label's box; hide the parent to hide both.</summary>
    public Text txtTag;
    public Image imgStateTag;
    public SceneObject goAgreement;

    public static void Show()
    {
        if (Client.Config.IsInReview)
            DoEnter();
        else
            UI.Load.ShowUI<EnterServer>(ThisInfo);
    }

    public override void SetData()
    {
        var server = Client.Network.NowServer;
        goAgreement.Active = Client.Config.GetValue("ShowAgreement", "true") == "true";
        imgStateTag.Object.Active = server != null;
        txtTag.Place.Parent!.Object.Active = server is { HasTag: true };
        if (server == null)
        {
            txtCurrentServer.Value = "暂无服务器";
            return;
        }
        txtCurrentServer.Value = server.Name;
        txtTag.Value = server.ShownTag;
        imgStateTag.Sprite = AtlasManager.GetSprite(UIData.GetServerStateTag(server.State));
    }

    public void EnterCurrentServer() => DoEnter();
    public void ChangeServer() => ServerList.Show();
    public void ShowGameNotice() => GameNotice.Show(true);
    public void ShowUserAgreement() => UserAgreement.Show(null);
    public void ChangeUser() => Client.Login.ChangeUser();

    /// <summary>Signs in at the chosen server and opens the game's first screen.</summary>
    public static void DoEnter() => Client.Network.DoEnterGame(success =>
    {
        if (success)
            Begin();
        else
            Client.Login.ShowLogin();
    });

    static void Begin()
    {
        LoadingBar.Show(Client.Guide.GetTip(), null);
        UI.EventMgr.RegisterListener();
        UI.EventMgr.CollectIdleReward(); // As soon as the player can press something, he may lead his heroes on.
        Client.EventMgr.SendEvent(EventEnum.System_EnterGame);
        UIInfo.IsFirstStart = Client.Me.MyHerosCount == 0;
        if (UIInfo.IsFirstStart)
        {
            // The prologue's script leads to the choice itself.
            if (Client.Script.IsScriptRunning)
                return;
            UI.Interface.LoadSceneAsync(UISceneName.SCENE_CHOOSE_CHARACTER);
            ChooseHeroBoard.Show(false);
            return;
        }
        Client.Campaign.EnterDefaultHook(ShowFirstScreen);
    }

    /// <param name="isFighting">The idle fight is loading, and ends the loading bar when its scene is there.</param>
    static void ShowFirstScreen(bool isFighting)
    {
        Client.Timer.AddUpdateTimer(Client.System.OnlineTimeInterval, Client.System.CumulativeOnline);
        if (BackGroundMovement.instance is { } city)
            city.IsTweenPlayed = false;

        // The last player may have left during the prologue, which hides the city.
        if (LoadBackgroundMenu.Ins)
            LoadBackgroundMenu.Ins.GoCamera.Active = true;
        if (UIInfo.IsFirstGuide)
            AdventurePlayBoard.Show();
        else
        {
            UIInfo.IsFirstEnterMain = true;
            MainUI.Show();
        }

        // The largest templates are read behind the loading page, so that their screens open at once.
        foreach (var path in AdventurePlayBoard.ThisInfo.ItemNames.Concat(CharacterBoard.ThisInfo.ItemNames))
            UResources.Load(path);
        if (!isFighting)
            LoadingBar.IsLoaded = true;
    }
}
