namespace Game;

public class SkillRespawnPassive : SkillBaseAssist
{
    public SkillArg Pct, value;
    public int skillAnimationIndex = 2;
    public SceneObject? subEffect;
    public bool canOnlyUseOnce = true;
    public float immunityTime = 4;

    protected override void OnCreated() => throw new NotImplementedException();
}
