/*
 * The base class subscribes the handler, which starts a critical-chance buff based on
 * originCritical and, if ShowHud is set, displays its direction.
 */
namespace Game;

/// <summary>Changes the critical chance.</summary>
public class SkillBuffCritical : SkillBuffForATime
{
    public bool ShowHud = true;

    protected override void HandleOnSkillAffect(CharacterCom c)
    {
        BuffCritical.ChangeCritical(c, Lasting(c), Change(c.characterAttack.originCritical), buffEffect, IconId);
        if (ShowHud)
            ShowChange(c, add, "暴击提升", "暴击下降");
    }
}
