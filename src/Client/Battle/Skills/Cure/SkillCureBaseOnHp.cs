namespace Game;

public class SkillCureBaseOnHp : SkillCureSimple
{
    public CureByHpType CureType;

    protected override void OnCreated() => throw new NotImplementedException();
}
