namespace Game;

public class SkillAffectAllCharacterDelay : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public SkillArg Delay;

    protected override void OnCreated() => throw new NotImplementedException();
}
