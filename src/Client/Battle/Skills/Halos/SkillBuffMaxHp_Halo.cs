namespace Game;

public class SkillBuffMaxHp_Halo : SkillBuffAttributeHalo
{
    protected override float OriginOf(CharacterCom c) => c.characterHealth.originHPMax;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffMaxHp;

    /// <summary>Who is unhurt stays so.</summary>
    protected override void Begin(CharacterCom c, float change)
    {
        base.Begin(c, change);
        c.characterHealth.HP += change;
    }
}
