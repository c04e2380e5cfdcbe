/*
 * Each affect event starts a timed dodge buff whose change is based on originDodge.
 */
namespace Game;

/// <summary>Changes the dodge rating.</summary>
public class SkillBuffDodge : SkillBuffForATime
{
    protected override void HandleOnSkillAffect(CharacterCom c) =>
        BuffDodge.ChangeDodge(c, Lasting(c), Change(c.characterHealth.originDodge), buffEffect, IconId);
}
