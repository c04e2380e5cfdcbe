namespace Game;

/// <summary>The root component of a fighter. The fighter's other components reach each other through it.</summary>
public class Character : Component
{
    /// <summary>All components of the fighter, in creation order.</summary>
    public readonly List<CharacterCom> coms = [];

    public CharacterState characterState;
    public CharacterAttack characterAttack;
    public CharacterHealth characterHealth;
    public CharacterControl characterControl;
    public CharacterSkill characterSkill;
    public CharacterBuff characterBuff;
    public CharacterRenderer characterRenderer;
    public CharacterIdle characterIdle;
    public CharacterVoice characterVoice;
    public CharacterAI characterAi;

    /// <summary>Null for models that can't be shown on screens.</summary>
    public CharacterUIShow? characterUiShow;

    /// <summary>The attributes applied last.</summary>
    public HeroInfo? info;

    public Place transform => Place;

    /// <summary>Applies a hero's attributes to all components.</summary>
    /// <param name="applyIntesity">Whether the map's factors count.</param>
    /// <param name="onApplyHeroInfo">Called after all components have taken their values and before any of them finishes.</param>
    public void ApplyAttr(HeroInfo heroInfo, bool applyIntesity, Action? onApplyHeroInfo = null)
    {
        heroInfo.CalcProperty();
        info = heroInfo;
        for (var i = 0; i < coms.Count; i++)
            coms[i].OnApplyHeroInfo(heroInfo, applyIntesity);
        onApplyHeroInfo?.Invoke();
        for (var i = 0; i < coms.Count; i++)
            coms[i].OnFinishApplyHeroInfo();
    }

    /// <summary>
    /// Puts the model on the player's side (<see cref="CharacterUnion.Union_2"/>) or the enemy's and makes it ready to fight.
    /// </summary>
    public void JoinFight(CharacterUnion side, AIBase ai)
    {
        var layers = LayerManager.ins;
        var isHero = side == CharacterUnion.Union_2;
        Object.Tag = isHero ? layers.playerTag : layers.enemyTag;
        (characterAttack.allyLayer, characterAttack.attackLayer) = isHero ? (layers.player, layers.enemy) : (layers.enemy, layers.player);
        LayerManager.SetLayerRecursion(Object, characterAttack.allyLayer);
        characterState.union = characterAttack.allyUnion = side;
        characterAttack.enemyUnion = ~side;
        characterHealth.dropAfterDeath = true;
        characterRenderer.JoinFight(isHero);
        if (isHero)
            characterHealth.enemySelectedTrigger.Object.Active = false;
        else
            LayerManager.SetLayerRecursion(characterHealth.enemySelectedTrigger.Object, layers.enemySelect);
        characterAi.InitAI(ai);
        characterControl.agent.Areas = BattleGround.Paths;
        EnableGameCharacterCom();
    }

    /// <summary>Lets the names of a boss's skills float up from him.</summary>
    public void ShowSkillNames(Color color) => characterSkill.OnSkillPrepare += (_, slot) =>
    {
        SceneObject? words = GameObjectManager.Ins.hudSkillNameEnemy;
        if (words)
            HUDText.Spawn(words!, characterHealth.hud!.target, slot.clientInfo!.Data.Name, color);
    };

    /// <summary>Gives the fighter a life bar, if the scene has a template for it.</summary>
    public void ShowLife(HeroInfo heroInfo, ResObject? bar, Color? color = null)
    {
        SceneObject? template = bar;
        if (!characterHealth.hud || !template || !GameUI.UI.Ins)
            return;
        characterHealth.hud.InitProgress(heroInfo, template, false);
        if (color is { } tint)
            characterHealth.hud.mHPProgress!.ChangeProgressColor(tint);
    }

    /// <summary>Enables the components that only fights need. They are disabled in the templates.</summary>
    public void EnableGameCharacterCom()
    {
        characterAttack.Active = true;
        characterSkill.Active = true;
        characterBuff.Active = true;
        characterAi.Active = true;
        characterHealth.Active = true;
        if (characterHealth.hud)
            characterHealth.hud.Active = true;
        characterControl.Active = true;
        characterControl.agent.Active = true;
    }
}
