namespace Game;

/// <summary>Changes the user's dodge rating for as long as the skill lasts.</summary>
public class SkillBuffDodge_Passive : SkillBuffPassive
{
    protected override float OriginOf(CharacterCom c) => c.characterHealth.originDodge;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffDodge;
}
