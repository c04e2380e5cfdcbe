namespace Game;

public class SkillBuffHit_Passive : SkillBuffPassive
{
    protected override float OriginOf(CharacterCom c) => c.characterAttack.OriginHit;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffHit;
}
