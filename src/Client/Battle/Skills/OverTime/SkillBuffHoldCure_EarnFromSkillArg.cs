namespace Game;

public class SkillBuffHoldCure_EarnFromSkillArg : SkillBuffHoldCure
{
    public SkillArg earing;

    protected override void OnCreated() => throw new NotImplementedException();
}
