namespace Game;

public class SkillImmunityWhenPreDeathHaveAChance : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public SkillArg Rate;
    public string HudText = "";

    protected override void OnCreated() => throw new NotImplementedException();
}
