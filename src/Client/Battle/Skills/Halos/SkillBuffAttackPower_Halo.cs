namespace Game;

/// <summary>A halo that changes attack power.</summary>
public class SkillBuffAttackPower_Halo : SkillBuffAttributeHalo
{
    protected override float OriginOf(CharacterCom c) => c.characterAttack.originPower;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffPower;
}
