namespace Game;

/// <summary>Changes the user's resistance to critical hits for as long as the skill lasts.</summary>
public class SkillBuffDeCritical_Passive : SkillBuffPassive
{
    protected override float OriginOf(CharacterCom c) => c.characterHealth.OriginDeCritical;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffDeCritical;
}
