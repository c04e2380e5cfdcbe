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
        if (FightShow.instance is null)
        {
            characterHealth.doHurt += (_, damage, murderer, critical, args) => characterRenderer.HurtBlink(damage, murderer, critical, args);
            var blows = new BlowSound();
            characterHealth.doHurt += (_, _, _, _, _) => blows.Play(characterHealth.HitWeight);
        }
        characterRenderer.JoinFight(isHero);
        if (isHero)
            characterHealth.enemySelectedTrigger.Object.Active = false;
        else
            LayerManager.SetLayerRecursion(characterHealth.enemySelectedTrigger.Object, layers.enemySelect);
        characterAi.InitAI(ai);
        characterControl.agent.Areas = BattleGround.Paths;
        EnableGameCharacterCom();
    }

    /// <summary>Lets the name of a skill float up from the fighter when it gives him the stage, and those of all skills from a boss.</summary>
    /// <param name="color">A boss's own colour.</param>
    public void ShowSkillNames(Color? color = null)
    {
        // The seconds that others need to make room before the one on the stage.
        const float clearing = .14f;
        var words = GameObjectManager.Ins;
        characterSkill.OnSkillPrepare += (_, slot) =>
        {
            var name = slot.clientInfo!.Data.Name;
            SceneObject? great = HighLightCamera.IsFor(slot) ? words.hudGreatSkillName : null, usual = words.hudSkillNameEnemy;
            if (great)
                CallLater(() => ShowOnStage(great, name), clearing);
            else if (color is { } tint && usual)
                HUDText.Spawn(usual, characterHealth.hud!.target, name, tint);
        };
    }

    void ShowOnStage(SceneObject hud, string name)
    {
        if (HighLightCamera.Shows(characterSkill))
            HUDText.SpawnGreatName(hud, characterSkill, name);
    }

    /// <summary>Gives the fighter a life bar, if the scene has a template for it.</summary>
    public void ShowLife(HeroInfo heroInfo, ResObject? bar, Color? color = null)
    {
        SceneObject? template = bar;
        if (!characterHealth.hud || !template || !GameUI.UI.Ins)
            return;
        var shown = characterHealth.hud.InitProgress(heroInfo, template, false);
        if (color is { } tint)
            shown.ChangeProgressColor(tint);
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
