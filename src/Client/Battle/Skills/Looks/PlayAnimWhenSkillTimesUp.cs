namespace Game;

/// <summary>Closes a buff's effect with an animation when the buff ends.</summary>
public class PlayAnimWhenSkillTimesUp : Component
{
    public Animator Animator;
    public string NextAnimName = "";
    public float SkillTime;

    /// <summary>When set, the animation ends with the buff instead of starting at its end.</summary>
    public bool PlayInAdvance;

    float delayTime, timer;

    protected override void OnEnabled()
    {
        if (!PlayInAdvance)
            delayTime = SkillTime;
        else if (Animator.ClipIn(NextAnimName) is var clip && clip)
            delayTime = SkillTime - clip.Length;
    }

    public void SetFadeTime(float time)
    {
        SkillTime = time;
        OnEnabled();
    }

    protected override void OnFrame()
    {
        if (timer >= delayTime)
            return;
        timer += Time.Delta;
        if (timer >= delayTime)
            Animator.Play(NextAnimName);
    }

    protected override void OnDisabled() => delayTime = timer = 0;
}
