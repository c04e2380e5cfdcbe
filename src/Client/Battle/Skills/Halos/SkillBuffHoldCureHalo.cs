namespace Game;

public class SkillBuffHoldCureHalo : SkillBuffHaloBase
{
    public SkillArg Power, Interval;
    public int Separate = 1;
    public string BuffEffect = "";

    protected override void OnCreated() => throw new NotImplementedException();
}
