namespace Game;

public class SkillChangeWeaponMaterial : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public SkillArg Time;
    public bool Passive;

    protected override void OnCreated() => throw new NotImplementedException();
}
