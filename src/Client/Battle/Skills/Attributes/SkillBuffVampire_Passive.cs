namespace Game;

public class SkillBuffVampire_Passive : SkillBuffPassive
{
    protected override float OriginOf(CharacterCom c) => c.characterHealth.originVampire;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.BuffVampire;
}
