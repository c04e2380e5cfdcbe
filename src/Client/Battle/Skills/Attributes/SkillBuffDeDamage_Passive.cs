namespace Game;

/// <summary>Changes the user's damage reduction for as long as the skill lasts.</summary>
public class SkillBuffDeDamage_Passive : SkillBuffPassive
{
    protected override float OriginOf(CharacterCom c) => c.characterHealth.OriginDeDamage;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffDeDamage;
}
