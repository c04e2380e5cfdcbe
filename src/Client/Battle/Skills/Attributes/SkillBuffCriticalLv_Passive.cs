namespace Game;

public class SkillBuffCriticalLv_Passive : SkillBuffPassive
{
    protected override float OriginOf(CharacterCom c) => c.characterAttack.OriginCriticalLv;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.BuffCriticalLv;
}
