using Game;

namespace GameUI;

/// <summary>The name, life and skill buttons of whichever hero the player controls. It needs nothing from its screen.</summary>
public sealed class HeroSkillBar : Component
{
    public Text txtName;
    public HUDProgressBase life;
    public ChangeControledHero change;

    /// <summary>One entry of each for every active skill.</summary>
    public SkillButton[] buttons = [];
    public Image[] icons = [];
    public Text[] names = [];

    /// <summary>Who waits for the player, and whom one sees here. That is still the one before until one has seen him fall.</summary>
    Hero? led, hero;

    bool isMarked;

    protected override void OnEnabled()
    {
        change.Object.Active = ChangeControledHero.HasOther;
        Lead(Hero.currentControledHero);
        Bind(led);
    }

    protected override void OnDisabled()
    {
        Mark(false);
        Lead(null);
    }

    protected override void OnFrame()
    {
        if (!ReferenceEquals(led, Hero.currentControledHero))
            Lead(Hero.currentControledHero);
        if (!ReferenceEquals(hero, led) && (!hero || hero.characterHealth.isAlive || hero.characterRenderer.HasFallen))
            Bind(led);
        change.Object.Active = ChangeControledHero.HasOther;
        if (!hero)
            return;
        Mark(!GameManager.ins.IsEnding);
        // An aimed skill locks its button until the hero has cast it or has given up running to its place.
        var isCasting = hero.characterState.IsCurrentState(CharacterFSM.State.Skill) || hero.characterSkill.skillUseInfo.runToSkillPos;
        foreach (var button in buttons)
        {
            if (!hero.characterHealth.isAlive)
                button.ThisDied();
            else if (!isCasting)
                button.UnlockSkill();
        }
    }

    /// <summary>Whoever is led casts his skills by himself only if "自动" is on.</summary>
    void Lead(Hero? next)
    {
        LeaveToPlayer(false);
        led = next;
        LeaveToPlayer(true);
    }

    void LeaveToPlayer(bool leave)
    {
        if (!led)
            return;
        foreach (var slot in led.characterSkill.skillSlots)
            slot.controlByPlayer = leave;
        led.characterAi.AI?.UpdateUseableSkill();
    }

    /// <summary>Shows which fighter it is. Among the winners nobody is marked.</summary>
    void Mark(bool isLed)
    {
        if (isMarked == isLed || !hero || !hero.characterHealth.isAlive)
            return;
        isMarked = isLed;
        hero.characterRenderer.MarkAsLed(isLed);
    }

    void Bind(Hero? next)
    {
        var hasFallen = hero && !hero.characterHealth.isAlive;
        Mark(false);
        (hero, isMarked) = (next, false);
        Mark(true);
        txtName.Value = hero ? hero.info!.Data.Data.Name : "";
        life.Watch(hero ? hero.characterHealth : null);
        for (var i = 0; i < buttons.Length; i++)
        {
            var slot = hero ? hero.characterSkill.skillSlots.ElementAtOrDefault(i) : null;
            var button = buttons[i];
            button.Object.Active = slot is { unlocked: true, clientInfo: not null };
            if (!button.Object.Active)
                continue;
            if (hasFallen)
                button.PassOn();
            button.heroIndex = hero!.index;
            button.skillIndex = i;
            button.SetSkillActive(true);
            button.skillInfo = slot;
            icons[i].Sprite = AtlasManager.GetSprite(slot!.clientInfo!.Data.Icon!);
            names[i].Value = slot.clientInfo.Data.Name;
        }
    }
}
