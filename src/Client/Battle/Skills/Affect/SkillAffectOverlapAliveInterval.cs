namespace Game;

/// <summary>Affects the characters in an area at intervals.</summary>
public class SkillAffectOverlapAliveInterval : SkillAffectOverlapAliveDelay
{
    public float interval = .5f;
    [TemplateName("time")] public float during = 1;

    protected override void OnFrame()
    {
        if (ticks.Fires(delay, during, interval))
            OnSkillAffect();
    }
}
