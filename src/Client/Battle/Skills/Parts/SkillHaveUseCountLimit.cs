namespace Game;

public class SkillHaveUseCountLimit : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public int SkillIndex, Count;

    protected override void OnCreated() => throw new NotImplementedException();
}
