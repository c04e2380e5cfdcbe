namespace Game;

/// <summary>Changes the user's armour for as long as the skill lasts.</summary>
public class SkillBuffPhysicsArmor_Passive : SkillBuffPassive
{
    protected override float OriginOf(CharacterCom c) => c.characterHealth.originArmor;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffChangeDefense;
}
