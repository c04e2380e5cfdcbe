namespace Game;

public class SkillBuffMaxHP_Passive : SkillBuffPassive
{
    protected override float OriginOf(CharacterCom c) => c.characterHealth.originHPMax;
    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffMaxHp;

    /// <summary>Who is unhurt stays so.</summary>
    protected override void Begin(float change)
    {
        base.Begin(change);
        user.characterHealth.HP += change;
    }
}
