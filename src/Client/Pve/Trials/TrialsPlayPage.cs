using Game;

namespace GameUI;

/// <summary>Shows a trial's time, wave and boxes, and reports its end to the server.</summary>
public sealed class TrialsPlayPage : Singleton<TrialsPlayPage>, IBattlePage
{
    public SceneObject? goThis;
    public Text txtLevelName;
    public Text txtTimer;
    public Text txtWave;

    /// <summary>Announces the next wave while the heroes set off to it.</summary>
    public SceneObject waveWords;
    public Text txtNextWave;
    public CommonSlideBar SldProgross;

    /// <summary>The life of the great demon who ends the trial.</summary>
    public HUDProgressTeam bossLife;
    public Text txtBossName, txtBossLevel;

    /// <summary>The parents of the boxes, which stand along the bar of the waves, and of the buff icons.</summary>
    public Place dropItemPos;
    public Place buffList;
    public SkillButton skiArtifact;
    public Image artifactIcon;
    public AdventureHeroItem[] heroItems = [];

    readonly List<LotusTimeBoxItem> TimeBox = [];
    TrialInfo trialInfo = null!;
    float timer;
    int shownSeconds;

    /// <summary>The end is reported once, although the fight goes on behind the result.</summary>
    public bool IsEnding { get; private set; }

    static int CurrentWave => GameModeTrial.Ins?.CurrentWave ?? 0;

    static readonly EventEnum[] Events =
        [EventEnum.Game_Trial_Start, EventEnum.Game_Trial_Finish_Wave, EventEnum.Game_Trial_Win, EventEnum.Game_Trial_Fail];

    protected override void OnCreated()
    {
        base.OnCreated();
        GameModeBase.gameUIInterface = this;
        Client.EventMgr.Listen(this, OnEvent, Events);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        BattlePages.Unregister(this);
    }

    protected override void OnEnabled()
    {
        if (Client.Game.MapData is { } map)
            AudioController.Instance.PlayMusicOf(map);
        InitInfo();
    }

    protected override void OnDisabled() => BattlePages.EnterSight(false);

    public void InitInfo()
    {
        if (Client.Game.MapInfo is TrialInfo trial)
            trialInfo = trial;
        txtLevelName.Value = trialInfo.Data.MapName;
        foreach (var box in TimeBox)
            box.RemoveItem();
        TimeBox.Clear();
        foreach (var reward in trialInfo.Rewards)
        {
            var box = UI.Copy(UResources.Load<SceneObject>("UI/Item/LotusTimeBoxItem")!, dropItemPos).Get<LotusTimeBoxItem>()!;
            box.SetData(reward);
            box.Object.Rect!.SetRectAnchors((float)reward.WaveCount / trialInfo.MaxWave, .5f);
            box.GetReward += GetReward;
            TimeBox.Add(box);
        }
        for (var i = 0; i < heroItems.Length; i++)
            heroItems[i].SetFightData(trialInfo.Team.GetHero(i));
        BattlePages.EnterSight(true);
        RefreshComboSkill();
    }

    public void RefreshComboSkill() => BuffIcons.Fill(buffList, Client.Trial.GetTeam());

    public void ResumeUI()
    {
        if (TimeBox.Count == trialInfo.Rewards.Count)
            RefreshBoxes();
        else
            InitInfo();
        AudioController.Instance.OpenGameSfx();
    }

    public void HideUI() => AudioController.Instance.CloseGameSfx();

    void RefreshBoxes()
    {
        foreach (var (box, reward) in TimeBox.Zip(trialInfo.Rewards))
            box.SetData(reward);
    }

    protected override void OnFrame()
    {
        if (!IsEnding)
            timer += Time.Delta;
        var left = trialInfo.Data.Time - (int)timer;
        if (left <= 0 || left == shownSeconds)
            return;
        shownSeconds = left;
        txtTimer.Value = CommonUtil.GetSimpleFormatTime(left);
    }

    void OnEvent(EventEnum type, object[] args)
    {
        switch (type)
        {
            case EventEnum.Game_Trial_Start:
                timer = 0;
                break;
            case EventEnum.Game_Trial_Finish_Wave:
                txtWave.Value = $"第{CurrentWave}波";
                AnnounceWave();
                SldProgross.SetTarget((CurrentWave - 1f) / trialInfo.MaxWave, 1);
                break;
            case EventEnum.Game_Trial_Win:
                SldProgross.SetTarget(1, 1);
                EndSoon(isWin: true);
                break;
            default:
                EndSoon(isWin: false);
                break;
        }
    }

    /// <summary>The last of the wave before has come to lie by then, and the heroes are on their way.</summary>
    void AnnounceWave()
    {
        const float begins = .8f, ends = 2;
        txtNextWave.Value = CurrentWave == trialInfo.MaxWave ? "最后一波" : txtWave.Value;
        CallLater(() => waveWords.Active = true, begins);
        CallLater(() => waveWords.Active = false, ends);
    }

    /// <summary>Lets the player see the last blow, the cheer and the boxes that begin to glow before the result covers them.</summary>
    void EndSoon(bool isWin) => GameManager.ins.CallLater(() => End(isWin, GetOut), GameManager.ins.delayTime);

    public void BtnFinishNow() => NoticeTip.Warn("确认退出试炼吗", () => End(IsWon));

    /// <summary>Ends the trial with the boxes that are earned. The player gets out even when the server refuses.</summary>
    public void Leave() => End(IsWon, GetOut);

    static void GetOut() => UI.Interface.ExitGame(UIBackType.Back);

    bool IsWon => CurrentWave >= trialInfo.MaxWave;

    void End(bool isWin, Action? onRefused = null)
    {
        if (IsEnding || !this)
            return;
        IsEnding = true;
        txtLevelName.Value = trialInfo.Data.MapName;
        // The server takes the last wave for a victory.
        trialInfo.EndGame(isWin ? CurrentWave : Math.Min(CurrentWave, trialInfo.MaxWave - 1), (success, rewards) =>
        {
            IsEnding = success;
            if (!this)
                return;
            if (!success)
            {
                onRefused?.Invoke();
                return;
            }
            Time.Scale = 1;
            Greetings.GuardPresses();
            TrialFinishDialog.Show(rewards, isWin);
        });
    }

    public void GetReward(TrialBoxInfo box)
    {
        if (IsEnding)
            return;
        trialInfo.GetReward(box.Index, (success, rewards) =>
        {
            if (!success || !this)
                return;
            RefreshBoxes();
            GetItemDialog.Show("试炼奖励", rewards);
        });
    }

    /// <summary>Any demon of the trial may have risen to lead its last wave, a foot soldier too, and bears the title and the level of its place then.</summary>
    public void ShowBossHP(EnemyDef bossInfo, CharacterHealth characterHealth)
    {
        BattlePages.ShowBoss(bossLife, bossInfo, characterHealth);
        txtBossName.Value = $"{trialInfo.Data.MapName}之主";
        txtBossLevel.Value = $"{trialInfo.Data.EnterLevel}";
    }

    public void InitArtifactSkill(CharacterSkillSlot? skillInfo, ArtifactInfo? artifactInfo) =>
        BattlePages.ShowArtifact(skiArtifact, artifactIcon, skillInfo, artifactInfo);

    public void GetPackage() => BattlePages.CollectPackage();

    public void ShowPlayUi(bool show)
    {
        if (goThis)
            goThis.Active = show;
        if (show)
            InitInfo();
    }
}
