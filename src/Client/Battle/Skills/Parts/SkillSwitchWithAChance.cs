namespace Game;

public class SkillSwitchWithAChance : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public SkillBaseAssist[] SkillCompents = [];
    public SkillArg Rate;

    protected override void OnCreated() => throw new NotImplementedException();
}
