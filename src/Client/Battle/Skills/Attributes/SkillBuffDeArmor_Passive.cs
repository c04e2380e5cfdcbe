namespace Game;

public class SkillBuffDeArmor_Passive : SkillBuffPassive
{
    protected override float OriginOf(CharacterCom c) => c.characterAttack.OriginDeArmor;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffDeArmor;
}
