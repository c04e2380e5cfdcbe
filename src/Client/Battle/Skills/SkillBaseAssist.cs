using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>
/// A part of a skill. It hangs its handlers on the skill when it is created and never takes them off: they serve every use of
/// the copy.
/// </summary>
public abstract class SkillBaseAssist : Component
{
    /// <summary>For parts that act only when another part has switched them on.</summary>
    public bool Enable;

    /// <summary>On the same object or above.</summary>
    public SkillBase skillBase => field ? field : field = Object.GetAbove<SkillBase>(hidden: true)!;

    /// <summary>Who uses the skill this time.</summary>
    protected CharacterCom user => skillBase.skillInfo.user!;

    protected static bool IsAlive([NotNullWhen(true)] CharacterCom? c) => c && c.characterHealth.isAlive;

    /// <summary>Something that can be broken.</summary>
    protected static bool IsThing(CharacterCom c) => c.Object.Tag == LayerManager.ins.DestructibleThing;

    protected bool IsTarget(CharacterCom c) => skillBase.skillInfo.target is var target && target && target.transform == c.transform;

    /// <summary>Those of whom nothing is known belong to no people.</summary>
    protected static bool IsOf(CharacterCom c, EthincType people) => c.characterState.heroInfo?.Data.Ethnic == people;

    /// <summary>Whether he can't be controlled now; the log tells what he was spared.</summary>
    protected static bool IsImmuneToControl(CharacterCom c, string spared)
    {
        if (!c.characterBuff.BuffImmunityControl.isAffect)
            return false;
        c.Log("[buff]这个角色由于免疫控制，{0}", spared);
        return true;
    }

    /// <summary>Whether a control takes hold of him, however high he stands above its level.</summary>
    protected bool IsInReach(CharacterCom c, SkillArg level, SkillArg rate) =>
        GameFormula.CalcControlSkillLevelHit(c, level.Value(skillBase), rate.Value(skillBase));

    protected bool IsEqual(SkillArg arg, float value) => Math.Abs(arg.Value(skillBase) - value) < 1e-6;

    /// <summary>Per cent, against a draw from 0 to 99: even 0 happens once in a hundred times.</summary>
    protected bool Happens(SkillArg rate) => RandomStream.Rules.Range(0, 100) <= rate.Value(skillBase);

    /// <summary>The skill's name over its user.</summary>
    protected void ShowSkillName()
    {
        var words = GameObjectManager.Ins;
        SceneObject? template = user.characterAttack.allyLayer == LayerManager.ins.player ? words.hudSkillNameAlly : words.hudSkillNameEnemy;
        if (template && skillBase.skillInfo.ClientInfo is { } skill)
            HUDText.Spawn(template, user.characterSkill.mountPointsDic[MountPointType.Head], skill.Data.Name);
    }

    /// <summary>Shows the skill's hit effect, if it has one.</summary>
    protected SceneObject? ShowHit(Vector3 at) => skillBase.hitEffect ? Pool.SpawnEffect(skillBase.hitEffect, at) : null;

    /// <summary>At the middle of his body.</summary>
    protected void ShowHitOn(CharacterCom c) => ShowHit(c.transform.HigherPosition(SkillBase.BodyHeight));

    /// <summary>At a point of his body; where he has none, at his feet.</summary>
    protected SceneObject? ShowHitOn(CharacterCom c, MountPointType point) =>
        ShowHit((c.characterSkill.mountPointsDic.TryGetValue(point, out var place) ? place : c.transform).Position);

    /// <summary>Ends the skill; one that is not fading out yet may leave its hit effect here.</summary>
    protected void Despawn(bool withHitEffect)
    {
        if (withHitEffect && skillBase.effective)
            ShowHit(Place.Position);
        skillBase.Despawn();
    }
}
