namespace Game;

public class SkillBuffAttackSpeedHalo : SkillBuffHaloBase
{
    public bool Add;
    public SkillArg Pct, Value;
    public string BuffEffect = "";

    protected override void OnCreated() => throw new NotImplementedException();
}
