namespace Game;

public class SkillDamageBaseOnHp : SkillDamageSimple
{
    public enum Mode { Max, Current, LostHp }
    public Mode mode;
    public SkillArg Pct, MaxDamage;
    public bool IsExtra;

    protected override void OnCreated() => throw new NotImplementedException();
}
