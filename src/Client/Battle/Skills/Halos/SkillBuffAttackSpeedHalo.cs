namespace Game;

/// <summary>Attacks a second. Who can't be controlled can't be slowed down.</summary>
public class SkillBuffAttackSpeedHalo : SkillBuffOverlayHalo
{
    public bool Add;
    public SkillArg Pct, Value;
    public string BuffEffect = "";

    public override void Affect(CharacterCom c)
    {
        if (Add || !IsImmuneToControl(c, "不被减攻速"))
            Start(c, Change(c.characterAttack.originAttackSpeed, Add, Pct, Value), BuffEffect);
    }

    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffAttackSpeed;
}
