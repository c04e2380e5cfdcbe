namespace Game;

/// <summary>Changes the user's armour penetration for as long as the skill lasts.</summary>
public class SkillBuffDeArmor_Passive : SkillBuffPassive
{
    protected override float OriginOf(CharacterCom c) => c.characterAttack.OriginDeArmor;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffDeArmor;
}
