namespace Game;

/// <summary>A halo that changes the maximum life.</summary>
public class SkillBuffMaxHp_Halo : SkillBuffAttributeHalo
{
    protected override float OriginOf(CharacterCom c) => c.characterHealth.originHPMax;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffMaxHp;

    /// <summary>The current life changes with the maximum, so a character at full life stays full.</summary>
    protected override void Begin(CharacterCom c, float change)
    {
        base.Begin(c, change);
        c.characterHealth.HP += change;
    }
}
