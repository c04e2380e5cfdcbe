namespace Game;

public class SkillYaLongDaXian02 : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public SkillArg HpPct1, HpPct2, HpPct3, Damage, DamagePct, Critical;
    public SkillBase[] SpecificAttack = [], NormalAttack = [];
    public SceneObject[] FoxFire = [];
    public int IconId1, IconId2, IconId3;

    protected override void OnCreated() => throw new NotImplementedException();
}
