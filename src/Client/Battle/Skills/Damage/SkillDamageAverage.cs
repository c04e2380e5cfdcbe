namespace Game;

public class SkillDamageAverage : SkillDamageSimple
{
    protected override void OnCreated() => throw new NotImplementedException();
}
