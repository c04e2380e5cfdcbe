using Game;

namespace GameUI;

/// <summary>The controls over a fight between players: the clock, both sides with their life, and the player's heroes.</summary>
public abstract class PvpPlayPage : Component, IGameUI, IArenaUI
{
    const int WarningSeconds = 20;
    const float TrailSpeed = .15f;

    public SceneObject goThis;
    public Text TimeLabel;
    public CommonPlayerIcon MeIcon;
    public CommonPlayerIcon EnemyIcon;
    /// <summary>A centre bar trails its life bar.</summary>
    public Slider myHPBar;
    public Slider myCenterBar;
    public Slider enemyHPBar;
    public Slider enemyCenterBar;
    /// <summary>One entry of each for every slot of the team.</summary>
    public HeroInfoButton[] heroInfos = [];
    public HUDProgressBase[] CharacterHPProgresses = [];
    public SkillButton[] skiHeroSkills = [];
    public Image[] skillIcons = [];

    /// <summary>The opponent's heroes, so that the player sees who is left.</summary>
    public Image[] enemyHeads = [];

    /// <summary>The mark over the head of each who is out.</summary>
    public Image[] fallenMarks = [];

    int shownTime = -1;

    /// <summary>Who has fallen for the rules, and how his portrait changes when one has seen it.</summary>
    readonly List<(CharacterCom? Fallen, Action Show)> falling = [];

    protected static TeamInfo Team => Client.Game.GameInfo.Team!;

    protected static PvpEnemy? Enemy => (Client.Game.MapInfo as PvpMapInfo)?.Enemy;

    protected abstract void ShowTimeWarning(bool warns);

    public abstract void InitArtifactSkill(CharacterSkillSlot? skillInfo, ArtifactInfo? artifactInfo);

    protected override void OnCreated() => GameModeBase.gameUIInterface = this;

    protected override void OnDestroyed() => BattlePages.Unregister(this);

    protected override void OnEnabled()
    {
        MeIcon.SetData(Client.Me);
        EnemyIcon.SetData(Enemy);
        myHPBar.Value = myCenterBar.Value = enemyHPBar.Value = enemyCenterBar.Value = 1;
        BattlePages.EnterSight(true);
    }

    protected override void OnDisabled()
    {
        BattlePages.EnterSight(false);
        // A buff's tip stays open while its icon has the focus.
        if (UI.Ins)
            SkillInfoTip.Close();
    }

    protected override void OnStarted()
    {
        // The rules name the fallen by their places in the sorted team.
        List<EnemyDef?> foes = [.. Client.Game.MapInfo!.LevelData!.EnemyGroups[0].Enemys];
        Game.ArenaEnemy.SortHeros(ref foes);
        foreach (var (i, head) in enemyHeads.Index())
        {
            head.Place.Parent!.Object.Active = head.Object.Active = foes.ElementAtOrDefault(i)?.HeroInfo is not null;
            if (head.Object.Active)
                head.Sprite = AtlasManager.GetSprite(foes[i]!.HeroInfo!.GetIcon().Content);
            // In the tower, those who fell in an earlier fight don't come back.
            if (head.Object.Active && Client.Game.Mode == GameMode.Conquest && foes[i]!.HeroInfo!.ConquestEnemyLife <= 0)
                StrikeOut(i);
        }
        foreach (var (slot, button) in heroInfos.Index())
        {
            var hero = Team.GetHero(slot);
            button.goButton.Active = hero != null;
            if (hero == null)
                continue;
            button.labLevel.Value = $"{hero.Level}";
            button.sprHero.Sprite = AtlasManager.GetSprite(hero.GetIcon().Content);
            button.sprFrame.Sprite = CommonHeroIconBase.GradeFrame(hero.Data.Data);
        }
    }

    protected override void OnFrame()
    {
        HUDBar.Follow(myCenterBar, myHPBar, TrailSpeed);
        HUDBar.Follow(enemyCenterBar, enemyHPBar, TrailSpeed);
        falling.RemoveAll(static next =>
        {
            if (next.Fallen && !next.Fallen.characterRenderer.HasFallen)
                return false;
            next.Show();
            return true;
        });
        // While the scene loads, the running fight is still the one before.
        if (!GameManager.ins || GameManager.ins.GameMode != Client.Game.Mode)
            return;
        var time = UIInterface.CurrentTime();
        if (time == shownTime)
            return;
        shownTime = time;
        TimeLabel.Value = CommonUtil.GetSimpleFormatTime(time);
        ShowTimeWarning(time % 1000 <= WarningSeconds);
    }

    /// <summary>Rebuilds a row of icons for the combos of a team and the buffs of its owner.</summary>
    public static void SetBuffs(TeamInfo teamInfo, PlayerInfo pinfo, Place parent)
    {
        if (pinfo is PvpEnemy enemy)
            BuffIcons.Fill(parent, teamInfo, enemy.VIPLevel, enemy.Officer, enemy.Stamp, enemy.TimeBuffs);
        else
            BuffIcons.Fill(parent, teamInfo);
    }

    public virtual void SetHpLeftMe(float hp) => myHPBar.Value = hp;

    public void SetHpLeftEnemy(float hp) => enemyHPBar.Value = hp;

    public void UnlockSkill(int heroIndex) => skiHeroSkills[heroIndex].UnlockSkill();

    public virtual void InitHeroHpProgress(int heroIndex, CharacterHealth characterHealth, bool isEnemy)
    {
        CharacterHPProgresses[heroIndex].Watch(characterHealth);
        CallLater(() => ShowGreatestSkill(heroIndex, characterHealth), 0);
    }

    void ShowGreatestSkill(int heroIndex, CharacterCom hero)
    {
        if (hero && hero.characterSkill.Greatest is { } skill)
            InitHeroSkill(heroIndex, 0, skill);
    }

    public void InitHeroSkill(int heroIndex, int slotId, CharacterSkillSlot skillInfo)
    {
        skiHeroSkills[heroIndex].Object.Active = true;
        skiHeroSkills[heroIndex].skillInfo = skillInfo;
        skillIcons[heroIndex].Sprite = AtlasManager.GetSprite(skillInfo.clientInfo!.Data.Icon!);
    }

    public virtual void HeroDied(int heroIndex, bool isEnemy)
    {
        if (isEnemy)
        {
            // In a chain of duels every opponent has the same index.
            var foe = GameModeGlory.Ins?.currentEnemyIndex ?? heroIndex;
            falling.Add((GameManager.ins.gameModeBase.Opponents.OfType<Opponent>().FirstOrDefault(next => next.index == heroIndex), () => StrikeOut(foe)));
            return;
        }
        falling.Add((CharacterHPProgresses[heroIndex].characterHealth, () =>
        {
            skiHeroSkills[heroIndex].ThisDied();
            PlaxoGrey.SetGreyMaterail(heroInfos[heroIndex].sprHero, true);
            PlaxoGrey.SetGreyMaterail(heroInfos[heroIndex].sprFrame, true);
            PlaxoGrey.SetGreyMaterail(skillIcons[heroIndex], true);
        }));
    }

    void StrikeOut(int foe)
    {
        const float dim = .85f;
        if (foe < 0 || foe >= enemyHeads.Length)
            return;
        PlaxoGrey.SetGreyMaterail(enemyHeads[foe], true);
        enemyHeads[foe].Color = new(dim, dim, dim);
        fallenMarks[foe].Object.Active = true;
    }

    public void ShowPlayUi(bool show) => goThis.Active = show;

    public virtual void InitEnemyArtifactSkill(CharacterSkillSlot? skillInfo, ArtifactInfo? artifactInfo) { }

    public void InitTeamSkill(CharacterSkillSlot skillInfo) { }

    public void SetHeroInfo(HeroInfo heroInfo, int heroIndex) { }

    public virtual void SelectHero(int heroIndex) { }

    public void GetPackage() => throw new NotImplementedException("Fights between players drop nothing.");
}
