namespace Game;

/// <summary>A hero of another player of the room. Its damage is only for show.</summary>
public class WorldBossOtherHero : CharacterCom
{
    /// <summary>The name of its player.</summary>
    public string NickName = "";

    public static WorldBossOtherHero SetPrefabToWorldBossOtherPlayer(SceneObject g)
    {
        var hero = g.Add<WorldBossOtherHero>();
        hero.c.JoinFight(CharacterUnion.Union_2, new AIBase(hero.characterAi));
        hero.characterRenderer.JoinAsGuest();
        hero.characterControl.agent.Areas = BattleGround.Sides;
        hero.characterState.union = CharacterUnion.Union_4;
        hero.characterAttack.allyUnion = ~GameModeFakeWorldBoss.BossSide;
        hero.characterAttack.enemyUnion = GameModeFakeWorldBoss.BossSide;
        hero.characterAi.AutoFindPath = hero.characterAi.AutoUseSkill = true;
        return hero;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        characterSkill.OnSkillPrepare += (_, slot) =>
        {
            if (slot.IsGreat)
                Shine("effect/ally");
        };
        characterHealth.doDeath += _ => Shine("effect/ally-falls");
        characterHealth.doDeath += murderer => GameEvent.Ins.OnCharacterDead(CharacterKind.WorldBossOtherHero, this, murderer);
    }

    protected override void OnStarted() => GameEvent.Ins.OnCharacterSpawn(CharacterKind.WorldBossOtherHero, this);

    /// <summary>Other players' heroes are quiet. A light under their feet and their names tell that they do something great.</summary>
    internal void Shine(string effect)
    {
        if (!GameManager.ins.IsShow)
            return;
        characterRenderer.ShowAtFeet(UResources.Load<SceneObject>(effect));
        if (characterHealth.hud)
            characterHealth.hud.FlareName();
    }

    /// <summary>Nobody has to watch its life, so it has neither a bar nor numbers.</summary>
    public void SetNickName(string hudName, string name)
    {
        if (characterHealth.hud)
        {
            characterHealth.hud.IsQuiet = true;
            characterHealth.hud.ShowNameAbove(hudName);
        }
        NickName = name;
    }
}
