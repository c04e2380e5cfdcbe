namespace Game;

public class SkillBuffAttackSpeed_Passive : SkillBuffPassive
{
    protected override float OriginOf(CharacterCom c) => c.characterAttack.originAttackSpeed;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffAttackSpeed;
}
