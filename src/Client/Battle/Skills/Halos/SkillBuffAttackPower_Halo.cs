namespace Game;

public class SkillBuffAttackPower_Halo : SkillBuffHaloBase
{
    public bool add;
    public SkillArg pct, value;
    public string buffEffect = "";

    protected override void OnCreated() => throw new NotImplementedException();
}
