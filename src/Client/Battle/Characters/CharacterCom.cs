namespace Game;

/// <summary>A part of a fighter. Whoever holds one reaches all others through it.</summary>
public abstract class CharacterCom : Component
{
    /// <summary>Set in the template for parts on child objects; else found on the same object.</summary>
    public Character c { get; set; }

    /// <summary>On the buffs: no immunity can be given.</summary>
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

    /// <summary>The fighter's place, also for parts on child objects.</summary>
    public Place transform => c.transform;

    protected override void OnCreated()
    {
        if (!c)
            c = Object.Get<Character>()!;
        c.coms.Add(this);
    }

    /// <summary>Takes this part's values; those of others may still be the old ones.</summary>
    public virtual void OnApplyHeroInfo(HeroInfo heroInfo, bool applyIntensity) { }

    /// <summary>All parts have taken their values.</summary>
    public virtual void OnFinishApplyHeroInfo() { }

    /// <summary>The hero's attributes have changed during the fight.</summary>
    public virtual void OnHeroAttrChange(bool applyIntensity) { }
}
