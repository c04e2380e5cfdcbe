namespace Game;

/// <summary>The root of a fighter: one object with many parts that know each other through it.</summary>
public class Character : Component
{
    /// <summary>All parts, in the order in which they were created.</summary>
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

    /// <summary>Only those have one who can be shown on screens.</summary>
    public CharacterUIShow? characterUiShow;

    /// <summary>The attributes applied last.</summary>
    public HeroInfo? info;

    public Place transform => Place;

    /// <summary>Gives all parts their values from a hero's attributes.</summary>
    /// <param name="applyIntesity">Whether the map's factors count.</param>
    /// <param name="onApplyHeroInfo">Called when all parts have their values, before any of them finishes.</param>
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

    /// <summary>Switches on what only fights need; templates come with it off.</summary>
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
