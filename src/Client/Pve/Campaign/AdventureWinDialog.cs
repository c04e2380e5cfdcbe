using Game;

namespace GameUI;

/// <summary>The campaign's victory screen, with damage statistics, rewards and a button to continue.</summary>
public sealed class AdventureWinDialog : DialogUI<AdventureWinDialog>
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_AdventureWin, [UIItemName.DIALOG_BACKGROUND_NOCLICK, "UI/Dialog/Adventure/AdventureWinDialog"])
    {
        IsNotCloseClear = true,
        IsNews = true,
    };

    /// <summary>The team, its leader first; they stand side by side.</summary>
    public HeroFigure[] heros = [];
    public Text txtPlace, txtTime;

    /// <summary>The damage rows of both sides.</summary>
    public VictoryDamageItem[] mineDamages = [], enemyDamages = [];
    public RectPlace panel;
    public RewardRow rewardRow;
    public SceneObject goEarnings;
    public Text txtGold, txtExp;
    public SceneObject goNextButton, backButton;
    public Text txtNextButton;

    Action? OnDone;
    float tallest, belowEarnings;

    /// <param name="onDone">Called when the player leaves the dialog.</param>
    public static void Show(Action? onDone)
    {
        Greetings.GuardPresses();
        AudioController.Instance.PlayUISfxWithPauseBgm(AudioName.Audio_Adventure_Win);
        UI.Dialog.ShowUI<AdventureWinDialog>(ThisInfo, dialog =>
        {
            dialog.OnDone = onDone;
            dialog.ShowVictory();
        });
    }

    /// <summary>Shows the totals of a run of automatic fights.</summary>
    public static void Show(List<RewardItemInfo>? rewards, List<EquipInfo>? equips, int gold, int exp)
    {
        AudioController.Instance.PlayUISfxWithPauseBgm(AudioName.Audio_Get_Reward);
        UI.Dialog.ShowUI<AdventureWinDialog>(ThisInfo, dialog =>
        {
            dialog.OnDone = null;
            dialog.SetData(rewards, equips, gold, exp);
        });
    }

    /// <summary>Shows the fight itself; the rewards are filled in by the caller.</summary>
    public override void SetData()
    {
        var isCampaign = Client.Game.Mode == GameMode.Campaign;
        goNextButton.Active = isCampaign;
        backButton.Tag = isCampaign ? "" : "first";
        SetButtonText();
        ShowTeam();
        if (GameManager.ins && GameManager.ins.gameModeBase.DamageStatis is { } statis)
        {
            txtTime.Value = $"用时 {CommonUtil.GetSimpleFormatTimeNoHour(statis.Seconds)}";
            Fill(mineDamages, statis.MineDamages);
            Fill(enemyDamages, statis.EnemyDamages);
            FitPanel(Math.Max(statis.MineDamages.Count, statis.EnemyDamages.Count));
        }
        txtPlace.Value = isCampaign && Client.Campaign.GetNowHookCampaign() is { Data: var stage } ? $"{stage.PreMapName} · {stage.MapName}" : "";
    }

    void ShowVictory()
    {
        ShowEarnings(false);
        if (Client.Game.Mode == GameMode.Maze && Client.Maze.CurMazeInfo.LastData is { } floor)
            rewardRow.Show(floor.AllRewardList.ConvertAll(reward => new RewardItemInfo(reward)), null);
        if (Client.Game.Mode != GameMode.Campaign || Client.Campaign.GetNowHookCampaign() is not { } stage)
            return;
        var (gold, exp) = stage.IsFirstWin ? (stage.Data.FirstGold, stage.Data.FirstPlayerExp) : default;
        SetData(stage.GameWinRewards, stage.GameWinEquips, gold, exp);
    }

    public void SetData(List<RewardItemInfo>? rewards, List<EquipInfo>? eList, int gold, int exp)
    {
        rewardRow.Show(rewards, eList);
        ShowEarnings(gold > 0 || exp > 0);
        txtGold.Value = $"+{gold:#,0}";
        txtExp.Value = $"+{exp:#,0}";
    }

    /// <summary>Without the line of gold and experience, the rewards stand in the middle of what is free.</summary>
    void ShowEarnings(bool shown)
    {
        const float raised = 32;
        goEarnings.Active = shown;
        var row = (RectPlace)rewardRow.Place;
        if (belowEarnings == 0)
            belowEarnings = row.AnchoredPosition.Y;
        row.AnchoredPosition = row.AnchoredPosition with { Y = belowEarnings + (shown ? 0 : raised) };
    }

    public void SetButtonText() => txtNextButton.Value = Client.Game.Mode == GameMode.Campaign ? AdventurePlayBoard.OnwardCaption : "进入下一关";

    void ShowTeam()
    {
        var team = Client.Game.GameInfo.Team?.Heros ?? [];
        for (var i = 0; i < heros.Length; i++)
        {
            var hero = i < team.Count ? team[i] : null;
            heros[i].Object.Active = hero != null;
            if (hero != null)
                heros[i].Hero = hero.Data.Data.Prefab;
        }
    }

    /// <param name="lines">Sorted by damage, highest first.</param>
    static void Fill(VictoryDamageItem[] items, List<HeroDamageStatis> lines)
    {
        for (var i = 0; i < items.Length; i++)
            items[i].SetData(i < lines.Count ? lines[i] : null, lines.Count > 0 ? lines[0].Damage : 0);
    }

    /// <summary>The panel has room for a whole team, and is shorter for fewer.</summary>
    void FitPanel(int lines)
    {
        if (tallest == 0)
            tallest = panel.Height;
        panel.Height = tallest - Math.Max(0, mineDamages.Length - Math.Max(1, lines)) * ((RectPlace)mineDamages[0].Place).Height;
    }

    public override void HideUI()
    {
        base.HideUI();
        if (Client.Game.Mode == GameMode.Campaign)
            UI.HUD.ShowUI();
    }

    public void ButtonOK()
    {
        UI.Dialog.CloseUI();
        OnDone?.Invoke();
    }

    public void EnterNextLevel()
    {
        var mode = Client.Game.Mode;
        AdventurePlayBoard.NeedEnterNextLevel |= mode == GameMode.Maze;
        ButtonOK();
        if (mode != GameMode.Campaign)
            return;
        // The board comes first, or it would cover the dialogs that the way onward opens.
        AdventurePlayBoard.Show();
        AdventurePlayBoard.instance!.EnterNextLevel();
    }
}
