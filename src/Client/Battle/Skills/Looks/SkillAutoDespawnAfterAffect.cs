namespace Game;

public class SkillAutoDespawnAfterAffect : SkillAutoDespawn
{
    public SkillAffectIndex _reciveAffectIndex;

    protected override void OnCreated() => throw new NotImplementedException();
}
