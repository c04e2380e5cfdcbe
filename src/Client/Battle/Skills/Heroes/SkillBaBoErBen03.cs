namespace Game;

public class SkillBaBoErBen03 : SkillBaseAssist
{
    public SkillAffectIndex AcceptAffectIndex1, AcceptAffectIndex2, AffectIndex1, AffectIndex2;

    protected override void OnCreated() => throw new NotImplementedException();
}
