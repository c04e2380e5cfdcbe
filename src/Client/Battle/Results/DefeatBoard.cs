namespace GameUI;

/// <summary>The defeat screen, which suggests ways to grow stronger.</summary>
public sealed class DefeatBoard : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_Defeat, [UIItemName.DIALOG_BACKGROUND_NOCLICK, "UI/Dialog/Adventure/DefeatBoard"])
    {
        IsNotCloseClear = true,
        IsNews = true,
    };

    /// <summary>Opens the statistics.</summary>
    public SceneObject goDamageInfo;
    public SceneObject goTips;

    /// <summary>What a run of automatic fights had won before it was lost, and the note that it was nothing.</summary>
    public SceneObject goItems;
    public SceneObject goNoItems;
    public TweenGroupAlpha itemsFading;
    public RewardRow rewardRow;
    public Text txtTip;
    public Text txtReason;
    public DefeatGuide[] gotoButtons = [];

    /// <summary>Does nothing while a story scene is shown.</summary>
    public static void Show()
    {
        if (UI.Help.CurrentHelp == UIType.Help_MainStory)
            return;
        // A run that is lost behind other screens waits to tell it, and the player may lose another fight meanwhile.
        if (Client.Game.Mode == GameMode.Campaign && Client.Campaign.AutoFightBossRewards.Count > 0)
            Show(Client.Campaign.AutoFightBossRewards);
        else
            Open(board => board.UpdateInfo());
    }

    /// <summary>Shows these rewards before the ways to grow stronger.</summary>
    public static void Show(List<RewardItemInfo> rewards)
    {
        if (UI.Help.CurrentHelp != UIType.Help_StoryGuide)
            Open(board => board.UpdateInfo(rewards));
    }

    static void Open(Action<DefeatBoard> fill)
    {
        UI.Dialog.ShowUI(ThisInfo, fill);
        AudioController.Instance.PlayFanfare(AudioName.Audio_Adventure_Fail);
    }

    protected override void OnStarted()
    {
        if (Client.Game.MapData is { } map) // The player may have signed out just now.
            Client.EventMgr.SendEvent(EventEnum.UI_GameOver_Fail, Client.Game.Mode, map.MapID, Client.Game.GameInfo.ClearRank);
    }

    public void UpdateInfo()
    {
        ShowPart(goTips);
        SetItemsData();
    }

    public void UpdateInfo(List<RewardItemInfo> rewards)
    {
        ShowPart(rewards.Count > 0 ? goItems : goNoItems);
        itemsFading.Reset();
        rewardRow.Show(rewards, Client.Campaign.AutoFightBossEquips);
        Client.Campaign.ResetAutoFightBossInfo(false);
    }

    void ShowPart(SceneObject part)
    {
        goDamageInfo.Active = Client.Game.Pvp;
        txtReason.Value = Reason();
        txtTip.Value = Client.Config.IsTVMode ? "点击确认键继续" : "点击任意位置继续";
        goTips.Active = goItems.Active = goNoItems.Active = false;
        part.Active = true;
    }

    /// <summary>
    /// The plainest cause of the defeat: empty slots, a far stronger opponent, a demon's trick that has an answer, or that somebody of the people
    /// that overcomes his has stayed behind.
    /// </summary>
    static string Reason()
    {
        const float close = .8f; // Of two teams so close, the answer or the right people decides.
        if (Client.Game.GameInfo.Team is { } team)
        {
            if (FreePlaces(team) is > 0 and var free)
                return $"队伍里还空着\n{free}个位置！";
            // The maze borrows the enemies of a stage.
            var needed = Client.Game.MapData is CampaignData stage
                ? stage.BattlePoint
                : Client.Game.MapData!.GetEnemyList(false).Sum(enemy => enemy.HeroInfo?.BattlePoint ?? 0);
            if (Client.Game.MapData!.GetBossInfo() is { } boss)
            {
                // From the second isle on, who knows the answer also wins with less.
                var enough = Client.Game.MapData is CampaignData { Chapter.Index: > 0 } ? .7f : close;
                if (needed * enough <= team.TotalBattlePoint && Client.Guide.GetTipAbout(boss.Data) is { } answer)
                    return answer;
                if (needed * close <= team.TotalBattlePoint && BetterPeople(boss, team) is { } people)
                    return $"{people}克{boss.EthincName}，换上\n{people}族英雄试试！";
            }
            if (needed > team.TotalBattlePoint)
                return $"对手战力 {needed:#,0}\n我方战力 {team.TotalBattlePoint:#,0}";
        }
        return "别灰心，\n换个法子再来！";
    }

    /// <summary>The people that overcomes the demon's, if one of them could replace somebody else. Only their armour holds against him.</summary>
    static string? BetterPeople(HeroData demon, TeamInfo team)
    {
        const float even = .9f; // Among heroes whose powers are so close, the people decides.
        var others = team.Heros.OfType<HeroInfo>().Where(hero => !Overcomes(hero)).ToList();
        return Spare(team).Find(hero => Overcomes(hero) && others.Exists(other => hero.BattlePoint >= even * other.BattlePoint))?.Data.EthincName;

        bool Overcomes(HeroInfo hero) => Game.GameFormula.Restraint(hero.Data.Ethnic, demon.Ethnic) > 0;
    }

    /// <summary>The empty slots for which there is a hero.</summary>
    internal static int FreePlaces(TeamInfo team) => Math.Min(team.HerosLimit - team.ActualCount, Spare(team).Count);

    static List<HeroInfo> Spare(TeamInfo team) => Reserve().FindAll(hero => !hero.IsWorking && !team.IsInTeam(hero.Data.ID));

    /// <summary>The heroes whom the lost fight admits.</summary>
    static List<HeroInfo> Reserve() => Client.Game.MapInfo switch
    {
        TrialInfo trial => trial.GetAvailableHeros(),
        ConquestInfo => Client.Conquest.GetAvailableHeros(true),
        _ => Client.Me.GetMyHeros(),
    };

    public void ItemsTweenFinished() => UpdateInfo();
    public void NoItemsTweenFinished() => UpdateInfo();

    public void SetItemsData() => DefeatGuide.FillAtRandom(gotoButtons);

    public void BtnShowDamageDialog() => DamageDialog.Show(Game.UIInterface.MineDamageStatis, Game.UIInterface.EnemyDamageStatis);

    /// <summary>The ways to grow stronger follow the gains of a run. Then the campaign continues, and other fights are exited.</summary>
    public void Continue()
    {
        if (goItems.Active)
            itemsFading.Play();
        else if (Client.Game.Mode == GameMode.Campaign)
            UI.Dialog.CloseUI();
        else
            UI.Interface.ExitGame(UIBackType.Back);
    }

    public override void HideItem(Action? onDone = null)
    {
        base.HideItem(onDone);
        if (Client.Game.Mode == GameMode.Campaign)
            UI.HUD.ShowUI();
        AudioController.Instance.PlayBGM(AudioName.Music_Menu, true);
    }
}
