namespace Game;

/// <summary>Changes the user's number of attacks per second for as long as the skill lasts.</summary>
public class SkillBuffAttackSpeed_Passive : SkillBuffPassive
{
    protected override float OriginOf(CharacterCom c) => c.characterAttack.originAttackSpeed;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffAttackSpeed;
}
