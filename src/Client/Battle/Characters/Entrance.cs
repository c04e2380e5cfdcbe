namespace Game;

/// <summary>Shows a fighter leaping up from where he stands.</summary>
/// <param name="duration">Seconds until he is back on the ground.</param>
/// <param name="height">How high he leaps.</param>
sealed class Entrance(CharacterHealth fighter, Place body, FootMark? mark, float duration, float height)
{
    readonly Vector3 ground = body.LocalPosition;
    float timer;
    bool isInRealTime;

    public bool IsOver => timer >= duration;

    /// <summary>The game seconds until he is there.</summary>
    public float Left => Math.Max(0, duration - timer) * (isInRealTime ? Time.Scale : 1);

    /// <summary>In the slow time after the last blow he would still hang in the air when the winners are shown. So he lands in real time.</summary>
    public void LandBeforeJoy() => isInRealTime = true;

    public void Advance(float seconds)
    {
        if (IsOver)
            return;
        timer += isInRealTime && seconds > 0 ? Time.RealDelta : seconds;
        var age = Maths.Clamp01(timer / duration);
        body.LocalPosition = ground + new Vector3(0, height * 4 * age * (1 - age));
        if (fighter.characterRenderer.MainRenderer is Figure figure)
            figure.IsInAir = age < 1;
        if (mark && fighter.isAlive)
            mark.Active = true;
    }
}
