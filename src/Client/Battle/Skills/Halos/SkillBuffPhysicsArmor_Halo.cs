/*
 * Takes the percentage from originArmor, not the current Armor, and applies the change through
 * buffChangeDefense.
 */
namespace Game;

/// <summary>A halo that changes armour.</summary>
public class SkillBuffPhysicsArmor_Halo : SkillBuffAttributeHalo
{
    protected override float OriginOf(CharacterCom c) => c.characterHealth.originArmor;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffChangeDefense;
}
