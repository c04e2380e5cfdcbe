namespace Game;

/// <summary>Affects the area at intervals.</summary>
public class SkillAffectOverlapAliveInterval : SkillAffectOverlapAliveDelay
{
    public float interval = .5f, during = 1;

    protected override void OnFrame()
    {
        if (ticks.Fires(delay, during, interval))
            OnSkillAffect();
    }
}
