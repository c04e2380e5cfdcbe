namespace Game;

public class SkillAffectAllCharacterInterval : SkillAffectAllCharacterDelay
{
    public SkillArg Interval, During;

    protected override void OnCreated() => throw new NotImplementedException();
}
