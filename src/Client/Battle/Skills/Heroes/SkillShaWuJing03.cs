namespace Game;

public class SkillShaWuJing03 : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public SkillArg Rate, Time;
    public SkillBase[] SpecificAttacks = [];

    protected override void OnCreated() => throw new NotImplementedException();
}
