namespace Game;

public class SkillBuffDeDamage_Passive : SkillBuffPassive
{
    protected override float OriginOf(CharacterCom c) => c.characterHealth.OriginDeDamage;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffDeDamage;
}
