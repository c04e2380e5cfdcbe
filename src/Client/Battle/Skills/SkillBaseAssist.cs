using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>
/// A component of a skill. It subscribes to the skill when it is created and never unsubscribes, so its handlers serve every use of the
/// pooled copy.
/// </summary>
[EvenSteps]
public abstract class SkillBaseAssist : Component
{
    /// <summary>Some components act only after another component has set this.</summary>
    public bool Enable;

    /// <summary>The skill on the same object or on an ancestor.</summary>
    public SkillBase skillBase => field ? field : field = Object.GetAbove<SkillBase>(hidden: true)!;

    /// <summary>The user of the current use.</summary>
    protected CharacterCom user => skillBase.skillInfo.user!;

    protected static bool IsAlive([NotNullWhen(true)] CharacterCom? c) => c && c.characterHealth.isAlive;

    /// <summary>Whether the character is a destructible thing.</summary>
    protected static bool IsThing(CharacterCom c) => c.Object.Tag == LayerManager.ins.DestructibleThing;

    protected bool IsTarget(CharacterCom c) => skillBase.skillInfo.target is var target && target && target.transform == c.transform;

    /// <summary>Whether the character is of a race. False for one without hero data.</summary>
    protected static bool IsOf(CharacterCom c, EthincType people) => c.characterState.heroInfo?.Data.Ethnic == people;

    /// <summary>Says over somebody why what the player has pressed doesn't do to him what it is for.</summary>
    protected void Explain(CharacterCom c, string word)
    {
        if (skillBase.skillInfo.isPressed && c.characterHealth.hud is var hud && hud)
            hud.Explain(word);
    }

    /// <summary>Whoever is kept from acting may have done already what he drew breath for while this was cast.</summary>
    protected void ExplainDelay(CharacterCom c)
    {
        if (c.characterSkill.BreathedOutAt > user.characterSkill.CastAt)
            Explain(c, "晚了一步");
    }

    /// <summary>Returns whether the character is immune to control, and logs the effect that it is spared.</summary>
    protected static bool IsImmuneToControl(CharacterCom c, string spared)
    {
        if (!c.characterBuff.BuffImmunityControl.isAffect)
            return false;
        c.Log("[buff]这个角色由于免疫控制，{0}", spared);
        return true;
    }

    /// <summary>The same for what keeps somebody from acting. The player is told why it doesn't.</summary>
    protected bool CantBeStopped(CharacterCom c, string spared)
    {
        if (!IsImmuneToControl(c, spared))
            return false;
        Explain(c, "免疫控制");
        return true;
    }

    /// <summary>Rolls whether a control effect of this level lands on the character.</summary>
    protected bool IsInReach(CharacterCom c, SkillArg level, SkillArg rate) =>
        GameFormula.CalcControlSkillLevelHit(c, level.Value(skillBase), rate.Value(skillBase));

    protected bool IsEqual(SkillArg arg, float value) => Math.Abs(arg.Value(skillBase) - value) < 1e-6;

    /// <summary>Compares a percentage with a draw from 0 to 99. A rate of 0 still succeeds once in a hundred times.</summary>
    protected bool Happens(SkillArg rate) => RandomStream.Rules.Range(0, 100) <= rate.Value(skillBase);

    /// <summary>Shows the skill's name above its user.</summary>
    protected void ShowSkillName()
    {
        var words = GameObjectManager.Ins;
        SceneObject? template = user.characterAttack.allyLayer == LayerManager.ins.player ? words.hudSkillNameAlly : words.hudSkillNameEnemy;
        if (template && skillBase.skillInfo.ClientInfo is { } skill)
            HUDText.SpawnSkillName(template, user.characterHealth.hud!.target, skill.Data.Name);
    }

    /// <inheritdoc cref="ShownSkill.ShowHit()"/>
    protected void ShowHit() => skillBase.Shown.ShowHit();

    /// <inheritdoc cref="ShownSkill.ShowHitOn(CharacterCom)"/>
    protected void ShowHitOn(CharacterCom c) => skillBase.Shown.ShowHitOn(c);

    /// <inheritdoc cref="ShownSkill.ShowHitOn(CharacterCom, MountPointType, float)"/>
    protected void ShowHitOn(CharacterCom c, MountPointType point) => skillBase.Shown.ShowHitOn(c, point);

    /// <summary>Ends the skill and optionally shows its hit effect, unless it is already fading out.</summary>
    protected void Despawn(bool withHitEffect)
    {
        if (withHitEffect && skillBase.effective)
            ShowHit();
        skillBase.Despawn();
    }
}
