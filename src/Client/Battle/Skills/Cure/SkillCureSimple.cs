namespace Game;

public class SkillCureSimple : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public bool CureSelf;
    public int separate = 1;
    public SkillArg power;
    public SceneObject? cureEffect;

    protected override void OnCreated() => throw new NotImplementedException();
}
