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

    /// <summary>The seconds in which a player notices that another hero leads, because one has fallen. What he presses until then was meant for that one.</summary>
    const float Notice = .4f;

    Hero? hero;
    bool isMarked;
    double readyAt;

    protected override void OnEnabled()
    {
        change.Object.Active = ChangeControledHero.HasOther;
        Bind(Hero.Leader);
    }

    protected override void OnDisabled() => LeaveToPlayer(false);

    protected override void OnFrame()
    {
        if (!ReferenceEquals(hero, Hero.Leader))
        {
            if (hero && hero.characterRenderer.HasFallen)
                readyAt = Time.RealNow + Notice;
            Bind(Hero.Leader);
        }
        change.Object.Active = ChangeControledHero.HasOther;
        if (!hero)
            return;
        Mark(!GameManager.ins.IsEnding);
        foreach (var button in buttons)
        {
            if (hero.characterRenderer.HasFallen)
                button.ThisDied();
            else if (Time.RealNow < readyAt || SkillButton.IsOnTheWay)
                button.Lock();
            else if (!hero.characterSkill.skillUseInfo.runToSkillPos) // An aimed skill locks its button until the hero casts it or gives up running to its place.
                button.UnlockSkill();
        }
    }

    /// <summary>While the buttons show a hero's skills, he casts them by himself only if "自动" is on.</summary>
    void LeaveToPlayer(bool leave)
    {
        if (!hero)
            return;
        foreach (var slot in hero.characterSkill.skillSlots)
            slot.controlByPlayer = leave;
        Mark(leave);
        hero.characterAi.AI?.UpdateUseableSkill();
    }

    /// <summary>Shows which fighter it is. Among the winners nobody is marked.</summary>
    void Mark(bool isLed)
    {
        if (isMarked == isLed || hero!.characterRenderer.HasFallen)
            return;
        isMarked = isLed;
        hero.characterRenderer.MarkAsLed(isLed);
    }

    void Bind(Hero? controlled)
    {
        LeaveToPlayer(false);
        (hero, isMarked) = (controlled, false);
        LeaveToPlayer(true);
        txtName.Value = hero ? hero.info!.Data.Data.Name : "";
        life.Watch(hero ? hero.characterHealth : null);
        for (var i = 0; i < buttons.Length; i++)
        {
            var slot = hero ? hero.characterSkill.skillSlots.ElementAtOrDefault(i) : null;
            var button = buttons[i];
            button.Object.Active = slot is { unlocked: true, clientInfo: not null };
            if (!button.Object.Active)
                continue;
            button.heroIndex = hero!.index;
            button.skillIndex = i;
            button.SetSkillActive(true);
            button.skillInfo = slot;
            icons[i].Sprite = AtlasManager.GetSprite(slot!.clientInfo!.Data.Icon!);
            names[i].Value = slot.clientInfo.Data.Name;
        }
    }
}
