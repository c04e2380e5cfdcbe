namespace Game;

public class SkillKillCharacterWhoLowHp : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public bool IsIgnoreImmunity;
    public SkillArg HpPct;

    protected override void OnCreated() => throw new NotImplementedException();
}
