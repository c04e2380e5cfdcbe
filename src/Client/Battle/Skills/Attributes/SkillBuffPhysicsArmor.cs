/*
 * Each affect event starts a timed armour buff based on originArmor.
 */
namespace Game;

/// <summary>Changes armour.</summary>
public class SkillBuffPhysicsArmor : SkillBuffForATime
{
    /// <summary>
    /// ChangeDefense takes the change before the time; both are floats, so swapping them would
    /// still compile.
    /// </summary>
    protected override void HandleOnSkillAffect(CharacterCom c) =>
        BuffChangeDefense.ChangeDefense(c, Change(c.characterHealth.originArmor), Lasting(c), buffEffect, IconId);
}
