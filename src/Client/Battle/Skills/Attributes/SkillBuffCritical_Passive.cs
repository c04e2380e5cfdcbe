namespace Game;

public class SkillBuffCritical_Passive : SkillBuffPassive
{
    protected override float OriginOf(CharacterCom c) => c.characterAttack.originCritical;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffCritical;
}
