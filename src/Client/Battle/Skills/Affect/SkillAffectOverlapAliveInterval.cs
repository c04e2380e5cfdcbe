namespace Game;

/// <summary>The same again and again.</summary>
public class SkillAffectOverlapAliveInterval : SkillAffectOverlapAliveDelay
{
    public float interval = .5f, during = 1;

    protected override void OnFrame()
    {
        if (ticks.Fires(delay, during, interval))
            OnSkillAffect();
    }
}
