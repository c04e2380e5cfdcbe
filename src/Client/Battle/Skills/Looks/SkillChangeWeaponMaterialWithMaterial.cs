namespace Game;

public class SkillChangeWeaponMaterialWithMaterial : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public Material WeaponMaterial;
    public SkillArg Time;
    public bool IsWithAnimator;
    public int SkillIndex;
    public bool Passive;

    protected override void OnCreated() => throw new NotImplementedException();
}
