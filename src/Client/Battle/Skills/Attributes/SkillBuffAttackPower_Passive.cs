namespace Game;

public class SkillBuffAttackPower_Passive : SkillBuffPassive
{
    protected override float OriginOf(CharacterCom c) => c.characterAttack.originPower;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffPower;
}
