namespace Game;

public class SkillBuffAddDamageHalo : SkillBuffHaloBase
{
    public SkillArg Percent, AddDamage;
    public bool OnlyAffectMonstor;
    public string BuffEffect = "";

    protected override void OnCreated() => throw new NotImplementedException();
}
