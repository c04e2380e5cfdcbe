namespace Game;

/// <summary>The rules of one kind of fight. <see cref="GameManager"/> tells them what happens; a mode overrides what it cares for.</summary>
public class GameModeBase
{
    /// <summary>The screen of the running fight, if there is one.</summary>
    public static IGameUI? gameUIInterface;

    public GameManager gameManager;
    public DamageStatis? DamageStatis;

    public static GameModeBase ChooseGameMode(GameManager gameManager, GameMode mode) => new() { gameManager = gameManager };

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

    /// <param name="c">Whose death decided it, if anybody's.</param>
    public virtual void GameWin(CharacterCom? c) { }
    public virtual void GameFail() { }
    public virtual void GameTimeUp() { }
    public virtual void GameWinDelay() { }
    public virtual void GameFailDelay() { }
    public virtual void GameTimeUpDelay() { }

    /// <summary>A factor for all cool-downs.</summary>
    public virtual float SkillCdReduce => 1;
    public virtual void OnEnterGameSight() { }

    /// <param name="ID">The hero's, 0 for all.</param>
    public virtual void OnHeroAttrChange(int ID) { }
}
