/*
 * Show plays the reward sound and hands over the callback, and SetData fills the dialog from three
 * sources: the team of the game, the damage statistics and the current campaign stage. Both ways
 * out pass through ButtonOK, which closes the dialog and runs the callback; EnterNextLevel then
 * goes on to the next stage.
 */
using Game;

namespace GameUI;

/// <summary>A victory of the campaign: who has fought how well, what it has brought, and the way onward.</summary>
public sealed class AdventureWinDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_AdventureWin, [UIItemName.DIALOG_BACKGROUND_NOCLICK, "UI/Dialog/Adventure/AdventureWinDialog"]) { IsNotCloseClear = true };

    public static AdventureWinDialog? instance { get; private set; }

    /// <summary>The team, its leader first; they stand side by side.</summary>
    public HeroFigure[] heros = [];
    public Text txtPlace, txtTime;

    /// <summary>The lines of both sides.</summary>
    public VictoryDamageItem[] mineDamages = [], enemyDamages = [];
    public DropItems dropItems;
    public Text txtGold, txtExp;
    public SceneObject goNextButton;

    Action? OnDone;

    /// <param name="onDone">When the player leaves it.</param>
    public static void Show(Action? onDone)
    {
        AudioController.Instance.PlayUISfx(AudioName.Audio_Get_Reward);
        UI.Dialog.ShowUI<AdventureWinDialog>(ThisInfo, dialog => dialog.OnDone = onDone);
    }

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed()
    {
        // An older dialog that is destroyed late must not clear the reference to a newer one.
        if (instance == this)
            instance = null;
    }

    public override void SetData()
    {
        goNextButton.Active = Client.Game.Mode == GameMode.Campaign;
        ShowTeam();
        // Without a running game or its statistics, the time and the damage lines are left as they
        // are.
        if (GameManager.ins && GameManager.ins.gameModeBase.DamageStatis is { } statis)
        {
            txtTime.Value = $"用时 {CommonUtil.GetSimpleFormatTimeNoHour(statis.Seconds)}";
            Fill(mineDamages, statis.MineDamages);
            Fill(enemyDamages, statis.EnemyDamages);
        }
        // This return skips the rest of the method, so whatever does not depend on a stage has to
        // stand above it.
        if (Client.Campaign.GetNowHookCampaign() is not { Data: var stage })
            return;
        txtPlace.Value = $"{stage.PreMapName} · {stage.MapName}";
        dropItems.Lines = stage.GetFirstDropItems();
        txtGold.Value = $"+{stage.FirstGold:#,0}";
        txtExp.Value = $"经验 +{stage.FirstPlayerExp:#,0}";
    }

    void ShowTeam()
    {
        var team = Client.Game.GameInfo.Team?.Heros ?? [];
        // The loop runs over the figures, not the heroes: with 5 figures and 3 heroes the last two
        // are hidden, and without a team they all are.
        for (var i = 0; i < heros.Length; i++)
        {
            var hero = i < team.Count ? team[i] : null;
            heros[i].Object.Active = hero != null;
            if (hero != null)
                heros[i].Hero = hero.Data.Data.Prefab;
        }
    }

    /// <param name="lines">The highest first.</param>
    static void Fill(VictoryDamageItem[] items, List<HeroDamageStatis> lines)
    {
        // Each row also gets the highest damage, as a common measure. With lines of 900 and 300,
        // both rows get 900 beside their own line, and further rows get null for a line. No lines
        // at all give 0.
        for (var i = 0; i < items.Length; i++)
            items[i].SetData(i < lines.Count ? lines[i] : null, lines.Count > 0 ? lines[0].Damage : 0);
    }

    public void ButtonOK()
    {
        if (Client.Game.Mode == GameMode.Campaign)
            UI.HUD.ShowUI();
        UI.Dialog.CloseUI();
        OnDone?.Invoke();
    }

    /// <summary>Sends the heroes on; the player is asked when they are weaker than they should be.</summary>
    public void EnterNextLevel()
    {
        // The dialog closes and OnDone runs even if no stage follows. The next stage is looked up
        // afterwards, so it reflects what OnDone may have changed.
        ButtonOK();
        // Null if there is no current stage or none after it. Of the enter states,
        // RequireBattlePoint alone asks the player; the others go straight to StartGame.
        var next = Client.Campaign.GetNowHookCampaign()?.NextCampaign;
        if (next == null)
            TextTip.Show("当前已是最后一关");
        else if (next.GetEnterState() == CampaignEnterState.RequireBattlePoint)
            NoticeTip.Show(new($"下一关卡建议战斗力为{UIData.StrColorDarkGreen}{next.Data.BattlePoint}{UIData.StrColorEnd}，" +
                $"队伍当前战斗力为{Client.Campaign.Team.TotalBattlePoint}，是否决定前往？", () => next.StartGame(null)));
        else
            next.StartGame(null);
    }
}
