namespace Game;

/// <summary>Changes the user's life steal for as long as the skill lasts.</summary>
public class SkillBuffVampire_Passive : SkillBuffPassive
{
    protected override float OriginOf(CharacterCom c) => c.characterHealth.originVampire;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.BuffVampire;
}
