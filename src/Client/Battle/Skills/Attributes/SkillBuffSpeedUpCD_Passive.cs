namespace Game;

/// <summary>Changes the speed of the user's cool-downs for as long as the skill lasts.</summary>
public class SkillBuffSpeedUpCD_Passive : SkillBuffPassive
{
    protected override float OriginOf(CharacterCom c) => 1;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffSpeedUpCd;
}
