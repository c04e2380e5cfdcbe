namespace Game;

public class SkillCureSimpleGrowing : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public int separate = 1;
    public SkillArg power, growthPct;
    public SceneObject? cureEffect;

    protected override void OnCreated() => throw new NotImplementedException();
}
