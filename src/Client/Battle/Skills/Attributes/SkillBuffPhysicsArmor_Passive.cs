namespace Game;

public class SkillBuffPhysicsArmor_Passive : SkillBuffPassive
{
    protected override float OriginOf(CharacterCom c) => c.characterHealth.originArmor;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffChangeDefense;
}
