namespace Game;

public class SkillChangeBodyMaterial : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public Material BodyMaterial;
    public SkillArg Time;
    public bool IsWithAnimator;
    public int SkillIndex;
    public bool Passive;

    protected override void OnCreated() => throw new NotImplementedException();
}
