namespace Game;

/// <summary>A component of a fighter. All other components of the fighter can be reached through it.</summary>
[EvenSteps]
public abstract class CharacterCom : Component
{
    /// <summary>The fighter's root. Components on child objects get it from the template; others find it on their own object.</summary>
    public Character c { get; set; }

    /// <summary>Only used on <see cref="CharacterBuff"/>: while it is set, the fighter can't gain immunity.</summary>
    public bool disableImmunity;

    public CharacterState characterState => c.characterState;
    public CharacterAttack characterAttack => c.characterAttack;
    public CharacterHealth characterHealth => c.characterHealth;
    public CharacterControl characterControl => c.characterControl;
    public CharacterSkill characterSkill => c.characterSkill;
    public CharacterBuff characterBuff => c.characterBuff;
    public CharacterRenderer characterRenderer => c.characterRenderer;
    public CharacterIdle characterIdle => c.characterIdle;
    public CharacterVoice characterVoice => c.characterVoice;
    public CharacterAI characterAi => c.characterAi;
    public CharacterUIShow? characterUiShow => c.characterUiShow;

    /// <summary>The place of the fighter's root, also for components on child objects.</summary>
    public Place transform => c.transform;

    protected override void OnCreated()
    {
        if (!c)
            c = Object.Get<Character>()!;
        c.coms.Add(this);
    }

    /// <summary>Takes this component's values from the hero. Other components may still have their old values.</summary>
    public virtual void OnApplyHeroInfo(HeroInfo heroInfo, bool applyIntensity) { }

    /// <summary>Called after all components have taken their values.</summary>
    public virtual void OnFinishApplyHeroInfo() { }

    /// <summary>Called when the hero's attributes change during a fight.</summary>
    public virtual void OnHeroAttrChange(bool applyIntensity) { }
}
