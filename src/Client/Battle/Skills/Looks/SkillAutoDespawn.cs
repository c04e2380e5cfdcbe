/*
 * Counts frame time from each enabling and ends the skill when the limit is reached; a derived
 * class can hold the count back through the shared flag.
 */
namespace Game;

/// <summary>Ends the skill after a time.</summary>
public class SkillAutoDespawn : SkillBaseAssist
{
    public float time = 1;
    public bool despawnWithHitEffect;

    protected float timer;

    /// <summary>True while the timer runs.</summary>
    protected bool _startTimer;

    protected override void OnEnabled() => (timer, _startTimer) = (0, true);

    protected override void OnFrame()
    {
        if (!_startTimer)
            return;
        timer += Time.Delta;
        if (timer < time)
            return;
        // Stops the count, so that later frames don't ask for the despawn again.
        _startTimer = false;
        DoDespawn();
    }

    public void DoDespawn() => Despawn(despawnWithHitEffect);
}
