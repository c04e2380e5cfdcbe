namespace Game;

/// <summary>Changes the user's maximum life for as long as the skill lasts.</summary>
public class SkillBuffMaxHP_Passive : SkillBuffPassive
{
    protected override float OriginOf(CharacterCom c) => c.characterHealth.originHPMax;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffMaxHp;

    /// <summary>The current life changes with the maximum, so a character at full life stays full.</summary>
    protected override void Begin(float change)
    {
        base.Begin(change);
        user.characterHealth.HP += change;
    }
}
