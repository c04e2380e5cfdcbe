namespace Game;

/// <summary>More damage from every hit that they take: per cent, and an amount.</summary>
public class SkillBuffAddDamageHalo : SkillBuffOverlayHalo
{
    public SkillArg Percent, AddDamage;
    public bool OnlyAffectMonstor;
    public string BuffEffect = "";

    public override void Affect(CharacterCom c)
    {
        if (!OnlyAffectMonstor || IsMonster(c))
            Start(c, Percent.Value(skillBase), BuffEffect, AddDamage.Value(skillBase));
    }

    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffAddDamage;
}
