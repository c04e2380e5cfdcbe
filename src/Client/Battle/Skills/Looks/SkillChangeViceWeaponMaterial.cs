namespace Game;

public class SkillChangeViceWeaponMaterial : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public SkillArg Time;
    public bool Passive;

    protected override void OnCreated() => throw new NotImplementedException();
}
