namespace Game;

public class SkillDamageBaseOnArmor : SkillDamageDelay
{
    public enum Mode { Physics, Magic }
    public Mode mode;
    public SkillArg pct;
    public bool isExtra, isDirect;

    protected override void OnCreated() => throw new NotImplementedException();
}
