namespace Game;

/// <summary>
/// Lets the view of a duel go slowly on round both, and look more or less steeply down, so that it never rests on one picture. For a newcomer it goes farther,
/// and when one of them is nearly beaten it sinks.
/// </summary>
sealed class DuelOrbit
{
    /// <summary>
    /// How far it goes round them each time and for a newcomer, in degrees, and after how many seconds it goes on. It turns back before it is too far from the
    /// side on which it began.
    /// </summary>
    static readonly (float Least, float Most) usual = (28, 44), newcomer = (40, 56);
    const float Farthest = 48, Turning = .9f, Resting = 1.9f;
    double goesOn;

    /// <summary>By how many degrees it may look higher or lower than usual, and how much lower at the end of a duel.</summary>
    static (float Higher, float Lower) Tilt => App.Television ? (3, 4) : (6, 6);
    const float LowerAtEnd = 5, Sinking = 2;

    CharacterRenderer? ours, theirs;
    float wantedTurn, way = 1, turnSpeed, wantedTilt, tiltSpeed;

    /// <summary>Degrees by which it has gone round them.</summary>
    public float Turn { get; private set; }

    /// <summary>Degrees by which it looks less steeply down.</summary>
    public float Lowered { get; private set; }

    public void Follow(Span<CrowdMember> all)
    {
        if (Time.Now >= goesOn)
            GoOn(usual);
        var isNearlyOver = false;
        foreach (var member in all)
        {
            var health = member.Body.characterHealth;
            isNearlyOver |= health.HP < LifeAlarm.Low * health.HPMax;
            ref var known = ref member.Body.IsOurs ? ref ours : ref theirs;
            if (ReferenceEquals(known, member.Body))
                continue;
            if (!ReferenceEquals(known, null))
                GoOn(newcomer);
            known = member.Body;
        }
        Turn = Maths.Smooth(Turn, wantedTurn, ref turnSpeed, Turning);
        Lowered = Maths.Smooth(Lowered, wantedTilt + (isNearlyOver ? LowerAtEnd : 0), ref tiltSpeed, Sinking);
    }

    void GoOn((float Least, float Most) far)
    {
        goesOn = Time.Now + Resting;
        var looks = RandomStream.Looks;
        var turn = looks.Range(far.Least, far.Most);
        if (MathF.Abs(wantedTurn + way * turn) > Farthest)
            way = -way;
        wantedTurn += way * turn;
        wantedTilt = looks.Range(-Tilt.Higher, Tilt.Lower);
    }
}
