namespace Game;

/// <summary>A halo that increases the damage taken, by a percentage and a flat amount.</summary>
public class SkillBuffAddDamageHalo : SkillBuffOverlayHalo
{
    public SkillArg Percent;
    [TemplateName("value")] public SkillArg AddDamage;
    public bool OnlyAffectMonstor;
    public string BuffEffect = "";

    public override void Affect(CharacterCom c)
    {
        if (!OnlyAffectMonstor || IsMonster(c))
            Start(c, Percent.Value(skillBase), BuffEffect, AddDamage.Value(skillBase));
    }

    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffAddDamage;
}
