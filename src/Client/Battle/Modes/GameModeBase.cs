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

    public static GameModeBase ChooseGameMode(GameManager gameManager, GameMode mode)
    {
        GameModeBase rules = mode switch
        {
            GameMode.Campaign => new GameModeCampaign(),
            GameMode.Arena or GameMode.Mine => new GameModeArena(),
            GameMode.Conquest => new GameModeConquest(),
            GameMode.Glory => new GameModeGlory(),
            GameMode.Trial => new GameModeTrial(),
            GameMode.WorldBoss => new GameModeFakeWorldBoss(),
            GameMode.Maze => new GameModeMaze(),
            _ => new GameModeTutorial(),
        };
        rules.gameManager = gameManager;
        return rules;
    }

    /// <summary>How great the bosses are shown who come now, from 0 for one who leads others of his size to 1.</summary>
    internal virtual float Greatness => 1;

    /// <summary>The direction in which the sides stand behind one another.</summary>
    internal virtual Vector3 Ahead => Vector3.Forward;

    /// <summary>The routine ends with the fight's scene.</summary>
    public Routine StartRoutine(IEnumerator steps) => gameManager.StartRoutine(steps);

    public virtual void OnWake() { }
    public virtual void OnModeStart() { }
    public virtual void OnGuiPass() { }
    public virtual void OnFrame() { }
    public virtual void OnTeardown() { }
    public virtual void OnLateFrame() { }
    public virtual void OnLoadFinish() { }
    public virtual void OnStartGame() { }
    public virtual void HoldGame() { }
    public virtual void ResumeHoldGame() { }
    public virtual void PauseGame() { }
    public virtual void ResumeGame() { }
    public virtual void OnCloseGame() { }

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
        CharacterCom? user = gameManager.GameMode == GameMode.Glory ? GloryEnemy.gloryEnmey[0] : ArenaEnemy.arenaEnemies[0];
        gameUIInterface?.InitEnemyArtifactSkill(NewArtifactSkill(artifact, CharacterUnion.Union_4, user), artifact);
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
                    comrades.Add(Return(hero, isWon, first.transform.Position, first.transform.Forward));
        }, soon);
    }

    /// <summary>Who has come back for the picture of the winners.</summary>
    readonly List<CharacterCom> comrades = [];

    /// <summary>All who have fought for a side and belong in the picture when it wins. Demons stay where they have fallen.</summary>
    protected virtual IEnumerable<HeroInfo> TeamOf(bool isOurs) => isOurs ? Hero.HeroList.OfType<Hero>().Select(static hero => hero.info!) : [];

    /// <summary>Brings somebody onto the court who doesn't fight any more.</summary>
    protected static CharacterRenderer Return(HeroInfo info, bool isOurs, Vector3 at, Vector3 way)
    {
        var fighter = CharacterManager.Ins.InsCharacterFromPreload(info.Data.Data.Prefab, at, Quaternion.Looking(way)).Get<Character>()!;
        fighter.JoinFight(isOurs ? CharacterUnion.Union_2 : CharacterUnion.Union_4, new(fighter.characterAi));
        fighter.characterAi.Active = fighter.characterAttack.Active = false;
        fighter.characterHealth.isNeverHurt = true;
        fighter.characterControl.agent.Radius = 0; // He comes to be seen, and pushes nobody aside who fights on.
        fighter.characterRenderer.OnApplyHeroInfo(fighter.info = info, false);
        fighter.characterState.OnApplyHeroInfo(info, false); // What was cast before may still strike where he stands.
        CharacterManager.TryAddCharacter(fighter.characterState);
        return fighter.characterRenderer;
    }

    /// <summary>Lets those go who have come back for the picture, before the fight goes on.</summary>
    internal void DismissComrades()
    {
        Party.Destroy(comrades);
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
