namespace Game;

public class SkillAddIcon : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public int IconId;

    protected override void OnCreated() => throw new NotImplementedException();
}
