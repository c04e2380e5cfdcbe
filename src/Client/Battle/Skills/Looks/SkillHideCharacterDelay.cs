namespace Game;

public class SkillHideCharacterDelay : SkillBaseAssist
{
    public SkillAffectIndex index;
    public float delayTime;

    protected override void OnCreated() => throw new NotImplementedException();
}
