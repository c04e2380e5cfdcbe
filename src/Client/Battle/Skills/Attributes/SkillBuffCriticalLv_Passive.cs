namespace Game;

/// <summary>Changes the strength of the user's critical hits for as long as the skill lasts.</summary>
public class SkillBuffCriticalLv_Passive : SkillBuffPassive
{
    protected override float OriginOf(CharacterCom c) => c.characterAttack.OriginCriticalLv;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.BuffCriticalLv;
}
