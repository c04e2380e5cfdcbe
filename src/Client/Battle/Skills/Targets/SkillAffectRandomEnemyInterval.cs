/*
 * Each spawn zeroes two clocks, one for the whole duration and one for the gap between hits, and
 * each frame advances them until the inherited draw is due.
 */
namespace Game;

/// <summary>Affects a newly drawn random enemy at intervals.</summary>
public class SkillAffectRandomEnemyInterval : SkillAffectRandomEnemyAtSpawned
{
    public SkillArg Interval;
    [TemplateName("time")] public SkillArg During;

    float _timer, _timerInterval;

    protected override void skillBase_doSkillSpawned() => _timer = _timerInterval = 0;

    protected override void OnFrame()
    {
        _timer += Time.Delta;
        // Checked before the gap, so a hit that falls due in the frame that passes the duration is
        // dropped.
        if (_timer > During.Value(skillBase))
            return;
        _timerInterval += Time.Delta;
        if (_timerInterval < Interval.Value(skillBase))
            return;
        _timerInterval = 0;
        AffectRandom();
    }
}
