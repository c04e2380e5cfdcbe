using Game;
using GameUI;

namespace Benchmarks;

/// <summary>
/// A player who leads one hero, as the buttons of a fight allow, and follows advice. The other heroes cast their skills by themselves.
/// </summary>
sealed class Hand(Advice[] advice)
{
    /// <summary>The seconds in which he sees a moment, knows it and taps.</summary>
    const float Reaction = .6f;

    /// <summary>He doesn't keep a skill for longer than this share of its cool-down, unless he would miss a breath without it.</summary>
    const float Patience = .5f;

    /// <summary>When each trick has struck.</summary>
    readonly Dictionary<int, double> struck = [];

    Boss? demon;
    Hero? led;

    /// <summary>The trick for which the demon draws breath, and since when.</summary>
    int breath;
    double breathes;

    /// <summary>Runs in each frame of the fight.</summary>
    public void Play()
    {
        if (!demon && Boss.bossList is [.., var boss])
            Watch(boss);
        if (!demon || !demon.characterHealth.isAlive)
            return;
        if (!led || !led.characterHealth.isAlive)
            Lead(GameModeCampaign.Ins!.GetAliveHero().MaxBy(Use));
        if (!led || led.characterState.fsm.currentState() is CharacterFSM.State.Faint or CharacterFSM.State.Skill || led.characterSkill.skillUseInfo.runToSkillPos)
            return;
        if (led.characterSkill.skillSlots.Find(slot => slot is { isPassive: false, Useable: true } && advice.All(rule => Allows(rule, slot))) is { } ready)
            SkillButton.Cast(led, ready.index);
    }

    void Watch(Boss boss)
    {
        demon = boss;
        demon.characterSkill.OnSkillPrepare += (_, slot) => (breath, breathes) = (slot.clientInfo!.Data.ID, Time.Now);
        demon.characterSkill.OnSkillSpawned += _ => (struck[breath], breath) = (Time.Now, 0);
        demon.characterSkill.OnSkillInterupted += () => breath = 0;
    }

    void Lead(Hero? hero)
    {
        led = hero;
        if (!hero)
            return;
        hero.SetControled();
        foreach (var slot in hero.characterSkill.skillSlots)
            slot.controlByPlayer = true;
        hero.characterAi.AI!.UpdateUseableSkill();
    }

    /// <summary>How much a hero can do about the advice: how often he can stun, if it asks for that, and how strong his blows are.</summary>
    (float Often, float Strong) Use(Hero hero)
    {
        var skills = hero.characterSkill.skillSlots.FindAll(slot => slot is { isPassive: false, unlocked: true });
        var asked = skills.FindAll(slot => advice.Any(static rule => rule.Deed == Deed.Stun) && Stuns(slot));
        return (asked.Count == 0 ? 0 : 1 / asked.Min(slot => slot.CD), hero.characterAttack.Power * skills.Sum(slot => slot.StrikesFoes ? slot.attackEarning / slot.CD : 0));
    }

    /// <summary>Whether a skill breaks off what a foe is about to do, without needing luck or a foe of a certain kind.</summary>
    static bool Stuns(CharacterSkillSlot slot) => slot.skillObject is var skill && skill
        && skill.Object.Components.Any(part => part is SkillBuffRepel or SkillBuffStun || part.GetType() == typeof(SkillBuffFaint) || part is SkillBuffFaintToSpecificEthnicWithExtraTime);

    bool Allows(Advice rule, CharacterSkillSlot slot)
    {
        var since = struck.TryGetValue(rule.Trick, out var at) ? Time.Now - at : double.PositiveInfinity;
        var due = demon!.characterSkill.skillSlots.Find(trick => trick.clientInfo?.Data.ID == rule.Trick)!.currentCD;
        var isTime = since > rule.From + Reaction && since < rule.To - Reaction;
        return rule.Deed switch
        {
            Deed.Stun => !Stuns(slot) || (breath == rule.Trick ? Time.Now > breathes + Reaction : due > slot.CD),
            Deed.Save => !slot.StrikesFoes || isTime || IsFar(since < rule.From ? rule.From - since : due + rule.From),
            _ => !slot.StrikesFoes || !isTime,
        };

        bool IsFar(double seconds) => seconds > slot.CD * Patience;
    }
}
