namespace Game;

public class SkillBuffDeCritical_Passive : SkillBuffPassive
{
    protected override float OriginOf(CharacterCom c) => c.characterHealth.OriginDeCritical;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffDeCritical;
}
