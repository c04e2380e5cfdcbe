namespace Game;

/// <summary>Changes the user's critical chance for as long as the skill lasts.</summary>
public class SkillBuffCritical_Passive : SkillBuffPassive
{
    protected override float OriginOf(CharacterCom c) => c.characterAttack.originCritical;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffCritical;
}
