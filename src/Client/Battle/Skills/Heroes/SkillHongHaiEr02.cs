namespace Game;

public class SkillHongHaiEr02 : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public SkillArg Damage;
    public SkillBase[] SpecificAttack = [];

    protected override void OnCreated() => throw new NotImplementedException();
}
