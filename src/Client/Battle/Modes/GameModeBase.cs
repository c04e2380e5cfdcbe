using System.Collections;

namespace Game;

/// <summary>
/// The rules of one kind of fight. <see cref="GameManager"/> reports events to it, and each mode overrides those that it needs.
/// </summary>
public class GameModeBase
{
    /// <summary>The screen of the running fight, if there is one.</summary>
    public static IGameUI? gameUIInterface;

    public GameManager gameManager;
    public DamageStatis? DamageStatis;

    /// <summary>Whether no time limit ends the fight.</summary>
    internal bool IsEndless;

    /// <summary>Whether the player leads the team. It dodges skills, and the life of whom he controls is green.</summary>
    internal bool HasLeader;

    /// <summary>Whether fighters go for those who threaten them most, and not only for those who taunt them.</summary>
    internal bool CountsThreat;

    /// <summary>Whether everybody has more life the higher his level is, so that the fight lasts longer.</summary>
    internal bool LifeGrows;

    /// <summary>Whether the life bars of the heroes have room for their names.</summary>
    internal bool NamesHeroes;

    /// <summary>The share of a hero's life that a potion restores.</summary>
    internal float PotionStrength = 1;

    /// <summary>Lists what sets each kind of fight apart from its beginning to its end. What changes meanwhile is up to the mode's class.</summary>
    public static GameModeBase ChooseGameMode(GameManager gameManager, GameMode mode)
    {
        GameModeBase rules = mode switch
        {
            GameMode.Campaign => new GameModeCampaign { IsEndless = true, HasLeader = true, CountsThreat = true },
            GameMode.Trial => new GameModeTrial { IsEndless = true, HasLeader = true, CountsThreat = true },
            GameMode.Maze => new GameModeMaze { IsEndless = true },
            GameMode.Arena => new GameModeArena { CountsThreat = true, LifeGrows = true },
            GameMode.Mine => new GameModeArena(),
            GameMode.Conquest => new GameModeConquest { LifeGrows = true, PotionStrength = Client.Conquest.HeroRecoverHealthRatio },
            GameMode.Glory => new GameModeGlory { NamesHeroes = true },
            GameMode.WorldBoss => new GameModeFakeWorldBoss(),
            GameMode.Tutorial => new GameModeTutorial { HasLeader = true },
            _ => new GameModeTutorial(),
        };
        rules.gameManager = gameManager;
        return rules;
    }

    /// <summary>How great the bosses are shown who come now, from 0 for one who leads others of his size to 1.</summary>
    internal virtual float Greatness => 1;

    /// <summary>The direction in which the sides stand behind one another.</summary>
    internal virtual Vector3 Ahead => Vector3.Forward;

    /// <summary>Those who fight for the other side, and may have fallen.</summary>
    internal virtual IEnumerable<CharacterCom> Opponents => Enemy.enemies;

    /// <summary>The routine ends with the fight's scene.</summary>
    public Routine StartRoutine(IEnumerator steps) => gameManager.StartRoutine(steps);

    public virtual void OnWake() { }
    public virtual void OnModeStart() { }
    public virtual void OnGuiPass() { }
    public virtual void OnFrame() { }
    public virtual void OnTeardown() { }
    public virtual void OnLateFrame() { }
    public virtual void OnCloseGame() { }
    public virtual void HoldGame() { }
    public virtual void ResumeHoldGame() { }

    public virtual void OnLoadFinish() => gameManager.OnStartGame();

    public virtual void OnStartGame()
    {
        gameManager.gameStarted = true;
        if (!gameManager.gameIsOver)
            gameManager.ResumeHoldGame();
    }

    /// <summary>The characters are not held, because that would break off their casts and wake the stunned.</summary>
    public virtual void PauseGame() => Time.Scale = 0;
    public virtual void ResumeGame() => Time.Scale = gameManager.TimeScale;

    public virtual void OnAutoFindPathChange(bool value)
    {
        foreach (var hero in Hero.HeroList)
            if (hero)
                hero.characterAi.AutoFindPath = value;
    }

    public virtual void OnAutoUseSkillChange(bool value)
    {
        foreach (var hero in Hero.HeroList)
            if (hero)
                hero.characterAi.AutoUseSkill = value;
    }

    /// <summary>Passes the skill of the player's artifact to the battle screen.</summary>
    public virtual void SpawnArtifactSkill()
    {
        var artifact = Client.Me.Artifact;
        gameUIInterface?.InitArtifactSkill(NewArtifactSkill(artifact, CharacterUnion.Union_2, CharacterManager.Ins.GetAliveAlly()), artifact);
    }

    public virtual void SpawnEnemyArtifactSkill()
    {
        var artifact = Client.Game.EnemyArtifact;
        gameUIInterface?.InitEnemyArtifactSkill(NewArtifactSkill(artifact, CharacterUnion.Union_4, Opponents.FirstOrDefault()), artifact);
    }

    /// <summary>Creates the artifact skill of one side, starting at half its cooldown.</summary>
    static CharacterSkillSlot? NewArtifactSkill(ArtifactInfo? artifact, CharacterUnion side, CharacterCom? user)
    {
        if (artifact?.MainSkill is not { } skill)
            return null;
        var template = GameObjectUtility.LoadSkillFromUpdate(skill.Data.Prefab);
        if (!template)
            return null;
        var slot = new CharacterSkillSlot();
        slot.InitData(skill, -1, null);
        slot.skillObject = template;
        slot.StartHalfCd();
        slot.skillInfo = new(slot.args, template.affectUnionType == AffectUnionType.Enemy ? ~side : side) { user = user };
        slot.isActive = true;
        return slot;
    }

    /// <summary>Casts the buffs that this mode gives to both sides.</summary>
    public virtual void SpawnRadicalBuff(GameMode mode)
    {
        if (!Client.Game.RadicalBuff.TryGetValue(mode, out var skills))
            return;
        foreach (var skill in skills)
        {
            var args = new float?[skill.GetEffectParamCount()];
            for (var i = 0; i < args.Length; i++)
                args[i] = skill.GetEffectParam(i);
            var template = GameObjectUtility.LoadSkillFromUpdate(skill.Data.Prefab);
            if (template)
                SkillBase.SpawnSkill(template, new(args, CharacterUnion.Union_6), false);
        }
    }

    /// <summary>Tells that the fight is decided. The whole team comes to those who have won for it.</summary>
    protected void TellEnd(bool isWon)
    {
        const float soon = .3f;
        gameManager.HideNumbers();
        GameEvent.Ins.OnEnd(isWon);
        var winners = Winners(isWon).ToList();
        foreach (var winner in winners)
            winner.characterHealth.isNeverHurt = true; // The fallen have left poison and arrows.
        gameManager.CallLater(() =>
        {
            foreach (var hero in TeamOf(isWon))
                if (winners is [var first, ..] && !winners.Exists(winner => winner.c.info == hero))
                    comrades.Add(Return(hero, first, isWon));
        }, soon);
    }

    /// <summary>Who has come back for the picture of the winners.</summary>
    readonly List<SceneObject> comrades = [];

    /// <summary>All who have fought for a side and belong in the picture when it wins. Demons stay where they have fallen.</summary>
    protected virtual IEnumerable<HeroInfo> TeamOf(bool isOurs) => isOurs ? Hero.HeroList.OfType<Hero>().Select(static hero => hero.info!) : [];

    /// <summary>Brings somebody to a winner who is only seen: nothing of him is awake that fights, and no skill finds him.</summary>
    static SceneObject Return(HeroInfo info, CharacterCom winner, bool isOurs)
    {
        var comrade = CharacterManager.Ins.InsCharacterFromPreload(info.Data.Data.Prefab, winner.transform.Position, winner.transform.Rotation);
        var fighter = comrade.Get<Character>()!;
        fighter.characterState.union = winner.characterState.union;
        fighter.characterRenderer.OnApplyHeroInfo(info, false);
        fighter.characterRenderer.JoinFight(isOurs);
        return comrade;
    }

    /// <summary>Lets those go who have come back for the picture, before the fight goes on.</summary>
    internal void DismissComrades()
    {
        comrades.ForEach(static comrade => comrade.Destroy());
        comrades.Clear();
    }

    /// <summary>Those of the winning side who live, be they heroes or demons.</summary>
    private protected static IEnumerable<CharacterCom> Winners(bool isWon) => CharacterManager.allCharacters.Values.SelectMany(side => side).Where(fighter =>
        fighter && fighter.Object.Active && fighter.characterHealth.isAlive && fighter.Object.Tag == LayerManager.ins.playerTag == isWon);

    /// <param name="c">The fighter whose death decided the fight, or null.</param>
    public virtual void GameWin(CharacterCom? c) { }
    public virtual void GameFail() { }
    public virtual void GameTimeUp() { }
    public virtual void GameWinDelay() { }
    public virtual void GameFailDelay() { }
    public virtual void GameTimeUpDelay() { }

    /// <summary>Whether the mode itself says when the winners have been seen.</summary>
    internal virtual bool LeavesWinnersItself => false;

    /// <summary>Whether nothing shakes or slows the picture.</summary>
    public virtual bool IsQuiet => false;

    /// <summary>A factor for all cool-downs.</summary>
    public virtual float SkillCdReduce => 1;
    public virtual void OnEnterGameSight() { }

    /// <param name="ID">The hero's id, or 0 for all heroes.</param>
    public virtual void OnHeroAttrChange(int ID) { }
}
