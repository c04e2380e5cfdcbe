namespace Game;

public class SkillBuffHoldDamageHaveAChance : SkillBuffHoldDamage
{
    public SkillArg rate;

    protected override void OnCreated() => throw new NotImplementedException();
}
