namespace Game;

public class SkillDamageSimple : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public int damageSeparate = 1;
    public SkillArg damagePower;
    public bool IsDirect;

    protected override void OnCreated() => throw new NotImplementedException();
    public virtual void DamageObjectOnce(CharacterCom character) => throw new NotImplementedException();
}
