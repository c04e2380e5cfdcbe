namespace Game;

/// <summary>Ends the skill some time after it has affected somebody.</summary>
public class SkillAutoDespawnAfterAffect : SkillAutoDespawn
{
    [TemplateName("affects")] public SkillAffectIndex _reciveAffectIndex;

    protected override void OnCreated() => skillBase.doSkillAffectDic[_reciveAffectIndex] += _ => _startTimer = true;

    protected override void OnEnabled() => (timer, _startTimer) = (0, false);
}
