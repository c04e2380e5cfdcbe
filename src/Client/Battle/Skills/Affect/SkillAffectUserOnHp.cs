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

    string Memory => "Life of " + skillBase.Object.Name;

    /// <summary>The fighter remembers it, because the skill begins anew when a piece of equipment is changed during the fight.</summary>
    void HandleOnSkillSpawned()
    {
        _hasEffected = user.characterState.GetCustomValue(Memory, false);
        OnFrame();
    }

    protected override void OnFrame()
    {
        var health = user.characterHealth;
        var isReached = Share(HpPct0) <= health.HP && health.HP < Share(HpPct1);
        if (isReached == _hasEffected)
            return;
        _hasEffected = isReached;
        user.characterState.SetCustomValue(Memory, isReached);
        if (!isReached)
            return;
        ShowSkillName();
        skillBase.Affect(AffectIndex, user);

        double Share(SkillArg percent) => health.HPMax * percent.Value(skillBase) * .01;
    }
}
