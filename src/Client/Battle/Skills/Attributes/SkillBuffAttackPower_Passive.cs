namespace Game;

/// <summary>Changes the user's attack power for as long as the skill lasts.</summary>
public class SkillBuffAttackPower_Passive : SkillBuffPassive
{
    protected override float OriginOf(CharacterCom c) => c.characterAttack.originPower;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffPower;
}
