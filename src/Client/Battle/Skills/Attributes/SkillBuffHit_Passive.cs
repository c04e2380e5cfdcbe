namespace Game;

/// <summary>Changes the user's hit rating for as long as the skill lasts.</summary>
public class SkillBuffHit_Passive : SkillBuffPassive
{
    protected override float OriginOf(CharacterCom c) => c.characterAttack.OriginHit;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffHit;
}
