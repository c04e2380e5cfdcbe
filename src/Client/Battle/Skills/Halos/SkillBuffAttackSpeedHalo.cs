namespace Game;

/// <summary>A halo that changes attack speed. Characters immune to control can't be slowed.</summary>
public class SkillBuffAttackSpeedHalo : SkillBuffOverlayHalo
{
    public bool Add;
    [TemplateName("percent")] public SkillArg Pct;
    public SkillArg Value;
    public string BuffEffect = "";

    public override void Affect(CharacterCom c)
    {
        if (Add || !IsImmuneToControl(c, "不被减攻速"))
            Start(c, Change(c.characterAttack.originAttackSpeed, Add, Pct, Value), BuffEffect);
    }

    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffAttackSpeed;
}
