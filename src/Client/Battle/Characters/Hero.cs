namespace Game;

/// <summary>One of the player's heroes in a fight.</summary>
public class Hero : CharacterCom
{
    /// <summary>Indexed by team slot. Destroyed heroes of earlier fights remain in the list.</summary>
    public static readonly List<Hero?> HeroList = [null, null, null, null, null];
    public static Hero? currentControledHero;

    /// <summary>The team slot; slot 0 is the leader.</summary>
    public int index { get; private set; }
    public HeroInfo? info { get; private set; }

    /// <summary>The hero's place in the formation behind the leader.</summary>
    public int GetherIndex;
    public bool Gethered;
    public HeroFormationController? heroFormationController;

    /// <summary>Turns a copy of a hero's model into a member of the team.</summary>
    public static Hero CreateHero(SceneObject g, HeroInfo heroInfo, int heroIndex)
    {
        var hero = SetPrefabToHero(g, heroIndex);
        hero.c.ApplyAttr(heroInfo, false);
        hero.characterAi.AutoFindPath = GameManager.ins.AutoFindPath;
        hero.characterAi.AutoUseSkill = GameManager.ins.AutoUseSkill;
        HeroList[heroIndex] = hero;
        if (heroIndex == 0)
            hero.SetControled();
        return hero;
    }

    public static Hero SetPrefabToHero(SceneObject g, int index)
    {
        var hero = g.Add<Hero>();
        hero.index = index;
        hero.c.JoinFight(CharacterUnion.Union_2, new HeroAI(hero.characterAi, hero));
        hero.characterAi.AutoAvoidSkill = GameManager.ins.gameModeBase.HasLeader;
        return hero;
    }

    /// <summary>Where team slot <paramref name="index"/> stands behind a spawn point.</summary>
    public static Vector3 GetPositionByType(Place spawnPoint, int index)
    {
        var (back, side) = index switch
        {
            1 => (1.5f, -2),
            2 => (1.5f, 2),
            3 => (3, -2),
            4 => (3, 2),
            _ => (0f, 0),
        };
        return spawnPoint.Position - spawnPoint.Forward * back + spawnPoint.Right * side;
    }

    /// <summary>The first living hero, or null.</summary>
    public static Hero? CurrentAliveLeader
    {
        get
        {
            foreach (var hero in HeroList)
                if (hero && hero.characterHealth.isAlive)
                    return hero;
            return null;
        }
    }

    /// <summary>Assigns the formation places behind the controlled hero, so that the last hero always has place 4.</summary>
    public static void SetGetherIndex(List<Hero> heroes)
    {
        var followers = new List<Hero>(heroes.Count);
        foreach (var hero in HeroList)
            if (hero && hero.characterHealth.isAlive)
            {
                if (hero.isControled)
                    hero.GetherIndex = 0;
                else
                    followers.Add(hero);
            }
        if (followers.Count <= 4)
            for (var i = 0; i < followers.Count; i++)
                followers[i].GetherIndex = 5 - followers.Count + i;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        characterHealth.doDeath += HandleOnDeath;
    }

    protected override void OnStarted()
    {
        GameEvent.Ins.OnCharacterSpawn(CharacterKind.Hero, this);
        characterRenderer.SetAsPlayer();
    }

    public override void OnApplyHeroInfo(HeroInfo heroInfo, bool applyIntensity)
    {
        info = heroInfo;
        var bars = GameObjectManager.Ins;
        c.ShowLife(heroInfo, GameManager.ins.gameModeBase.NamesHeroes ? bars.greatLifeHUDPrefab : bars.progressHUDPrefab, LifeColor);
        GameModeBase.gameUIInterface?.SetHeroInfo(characterState.heroInfo!, index);
        GameModeBase.gameUIInterface?.InitHeroHpProgress(index, characterHealth, false);
    }

    /// <summary>
    /// New attributes heal nobody. A dead hero is left as it is, since they would fill its life bar and restart its halos.
    /// </summary>
    public override void OnHeroAttrChange(bool applyIntensity)
    {
        var health = characterHealth;
        if (!health.isAlive)
            return;
        // Another team that was loaded or edited meanwhile has lent its combos to the same heroes.
        Client.Game.GameInfo.Team?.FindComboSkill();
        var share = health.HP / health.HPMax;
        c.ApplyAttr(info!, false, KeepLife); // Passive skills begin anew in it, and some go by his life.
        KeepLife();

        void KeepLife() => health.SetHPSafe(health.HPMax * share);
    }

    void HandleOnDeath(CharacterCom murderer)
    {
        if (HeroGroup.instance && heroFormationController)
            HeroGroup.instance.players.Remove(heroFormationController);
        GameEvent.Ins.OnCharacterDead(CharacterKind.Hero, this, murderer);
        if (SkillRune.Ins && SkillRune.Ins.currentRuneBase && SkillRune.Ins.currentRuneBase.hero == this)
            SkillRune.Ins.Hide();
        GameModeBase.gameUIInterface?.HeroDied(index, false);
    }

    public bool isControled => currentControledHero == this;

    /// <summary>Whom one sees the player lead. Who has fallen for the rules leads on until one has seen it.</summary>
    internal static Hero? Leader { get; private set; }

    public void SetControled()
    {
        currentControledHero = this;
        if (!Leader || Leader.characterHealth.isAlive)
            PassLead();
        WaveMode.uiInterface?.OnControlHeroChanged();
    }

    /// <summary>Lets one see at once whom the player leads.</summary>
    internal static void PassLead()
    {
        var former = Leader;
        Leader = currentControledHero;
        if (former)
            former.OnUnSetControled();
        if (Leader)
            Leader.ColorLife();
    }

    public void OnUnSetControled() => ColorLife();

    /// <summary>Green marks the hero whose skills the player can cast.</summary>
    public Color LifeColor => Leader == this && GameManager.ins.gameModeBase.HasLeader ? HUDProgressBase.Green : HUDProgressBase.Blue;

    void ColorLife()
    {
        if (characterHealth.hud && characterHealth.hud.mHPProgress)
            characterHealth.hud.mHPProgress.ChangeProgressColor(LifeColor);
    }

    public void ShowHero(bool isShow) => Object.Active = isShow;
    public void ActiveSelf() => ShowHero(true);

    public void SetNickName(string name)
    {
        if (characterHealth.hud)
            characterHealth.hud.InitNickName(name);
    }

    /// <summary>Compares the hero's slot with that of the first other hero that is not controlled.</summary>
    public bool IsLeft => FirstOther is not { } other || index < other;
    public bool IsRight => index > FirstOther;

    int? FirstOther
    {
        get
        {
            foreach (var hero in HeroList)
                if (hero && !hero.isControled && hero != this)
                    return hero.index;
            return null;
        }
    }
}
