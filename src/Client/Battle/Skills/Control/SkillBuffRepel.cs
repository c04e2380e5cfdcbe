namespace Game;

public class SkillBuffRepel : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public RepelDirType repelDirType;
    public SkillArg repelTime;
    public float repelSpeed = 10;
    public bool Fly = true;
    public float MaxHeight = 2;
    public bool EnableLevelControl = true;
    public SkillArg HitLevel, HitLevelRate;
    public bool EnableLifeControl = true;
    public SkillArg HitLifePercent, HitLifeRate;
    public bool MakeAttackTargetNull = true;
    public int IconId;

    protected override void OnCreated() => throw new NotImplementedException();
}
