namespace Game;

/// <summary>Affects the user each time its life enters a range.</summary>
public class SkillAffectUserOnHp : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;

    /// <summary>The lower bound and the exclusive upper bound, in per cent of the maximum life.</summary>
    [TemplateName("hpPercent0")] public SkillArg HpPct0;
    [TemplateName("hpPercent1")] public SkillArg HpPct1;

    bool _hasEffected;

    protected override void OnCreated() => skillBase.doSkillSpawned += HandleOnSkillSpawned;

    void HandleOnSkillSpawned()
    {
        _hasEffected = false;
        OnFrame();
    }

    protected override void OnFrame()
    {
        var health = user.characterHealth;
        var before = _hasEffected;
        _hasEffected = Share(HpPct0) <= health.HP && health.HP < Share(HpPct1);
        if (before || !_hasEffected)
            return;
        ShowSkillName();
        skillBase.Affect(AffectIndex, user);

        double Share(SkillArg percent) => health.HPMax * percent.Value(skillBase) * .01;
    }
}
