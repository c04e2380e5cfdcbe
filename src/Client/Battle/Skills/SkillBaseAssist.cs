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

    /// <summary>Shows the skill's hit effect, if it has one.</summary>
    protected SceneObject? ShowHit(Vector3 at) => skillBase.hitEffect ? Pool.SpawnEffect(skillBase.hitEffect, at) : null;

    /// <summary>At the middle of his body.</summary>
    protected void ShowHitOn(CharacterCom c) => ShowHit(c.transform.HigherPosition(SkillBase.BodyHeight));

    /// <summary>At a point of his body; where he has none, at his feet.</summary>
    protected SceneObject? ShowHitOn(CharacterCom c, MountPointType point) =>
        ShowHit((c.characterSkill.mountPointsDic.TryGetValue(point, out var place) ? place : c.transform).Position);
}
