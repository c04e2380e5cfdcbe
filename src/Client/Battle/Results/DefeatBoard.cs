namespace GameUI;

/// <summary>A fight is lost. Shows some ways to grow stronger.</summary>
public sealed class DefeatBoard : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_Defeat, [UIItemName.DIALOG_BACKGROUND_NOCLICK, "UI/Dialog/Adventure/DefeatBoard"]) { IsNotCloseClear = true };

    /// <summary>Opens the statistics.</summary>
    public SceneObject goDamageInfo;
    public SceneObject goTips;
    public Text txtTip;
    public DefeatGuide[] gotoButtons = [];

    /// <summary>Not while the story is told.</summary>
    public static void Show()
    {
        if (UI.Help.CurrentHelp == UIType.Help_MainStory)
            return;
        UI.Dialog.ShowUI<DefeatBoard>(ThisInfo, board => board.UpdateInfo());
        AudioController.Instance.PlayBGM(AudioName.Audio_Adventure_Fail, false);
    }

    protected override void OnStarted() =>
        Client.EventMgr.SendEvent(EventEnum.UI_GameOver_Fail, Client.Game.Mode, Client.Game.MapData!.MapID, Client.Game.GameInfo.ClearRank);

    public void UpdateInfo()
    {
        goDamageInfo.Active = Client.Game.Pvp;
        goTips.Active = true;
        txtTip.Value = Client.Config.IsTVMode ? "点击确认键继续" : "点击任意位置继续";
        SetItemsData();
    }

    /// <summary>Other ways each time.</summary>
    public void SetItemsData()
    {
        var guides = Client.Guide.GuideList;
        var count = guides.Count;
        for (var i = 0; i < count && count > 1; i++)
        {
            var one = RandomStream.Looks.Range(0, count);
            var other = (one + RandomStream.Looks.Range(0, count)) % (count - 1);
            (guides[one], guides[other]) = (guides[other], guides[one]);
        }
        for (var i = 0; i < gotoButtons.Length && i < count; i++)
            gotoButtons[i].SetData(guides[i]);
    }

    public void BtnShowDamageDialog() => DamageDialog.Show(Game.UIInterface.MineDamageStatis, Game.UIInterface.EnemyDamageStatis);

    /// <summary>In the campaign the heroes are on their way again; other fights are over.</summary>
    public void Continue()
    {
        if (Client.Game.Mode != GameMode.Campaign)
        {
            UI.Interface.ExitGame(UIBackType.Back);
            return;
        }
        UI.HUD.ShowUI();
        UI.Dialog.CloseUI();
    }

    public override void HideItem(Action? onDone = null)
    {
        base.HideItem(onDone);
        AudioController.Instance.PlayBGM(AudioName.Music_Menu, true);
    }
}
