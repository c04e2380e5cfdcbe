namespace Game;

/// <summary>A halo that changes the speed of cool-downs.</summary>
public class SkillBuffSpeedUpCD_Halo : SkillBuffAttributeHalo
{
    protected override float OriginOf(CharacterCom c) => 1;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffSpeedUpCd;
}
