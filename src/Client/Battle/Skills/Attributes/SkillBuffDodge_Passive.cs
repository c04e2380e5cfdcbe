namespace Game;

public class SkillBuffDodge_Passive : SkillBuffPassive
{
    protected override float OriginOf(CharacterCom c) => c.characterHealth.originDodge;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffDodge;
}
