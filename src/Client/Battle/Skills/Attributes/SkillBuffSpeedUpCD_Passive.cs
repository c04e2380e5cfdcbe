namespace Game;

public class SkillBuffSpeedUpCD_Passive : SkillBuffPassive
{
    protected override float OriginOf(CharacterCom c) => 1;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffSpeedUpCd;
}
