namespace Game;

/// <summary>Shows a fighter coming to his spot from behind.</summary>
/// <param name="duration">Seconds until he is there.</param>
/// <param name="height">How high he leaps on the way.</param>
/// <param name="isOnSpot">Whether he is there already, and only leaps.</param>
sealed class Entrance(CharacterHealth fighter, Place body, FootMark? mark, float duration, float height, bool isOnSpot)
{
    /// <summary>How far away he begins, and how far if he runs in from where scenery or, in a high picture, the controls are close.</summary>
    const float Far = 3, Near = 1.2f;

    /// <summary>
    /// The room to each side with which he stays in the picture while he begins and when he comes to his spot. In a wide picture a leap begins beside
    /// the controls in its upper corners.
    /// </summary>
    const float Reach = 1.2f, LastReach = .75f, BesideControls = 1.9f;

    readonly Vector3 ground = body.LocalPosition;
    float timer;
    bool isInRealTime;

    public bool IsOver => timer >= duration;

    /// <summary>The game seconds until he is there.</summary>
    public float Left => Math.Max(0, duration - timer) * (isInRealTime ? Time.Scale : 1);
    public bool IsLeap => height > 0;

    /// <summary>In the slow time after the last blow he would still hang in the air when the winners are shown. So he lands in real time.</summary>
    public void LandBeforeJoy() => isInRealTime = true;

    public void Advance(float seconds)
    {
        if (IsOver)
            return;
        if (isInRealTime && seconds > 0)
            seconds = Time.RealDelta;
        timer += seconds;
        var age = Maths.Clamp01(timer / duration);
        var view = Camera.Main;
        var arc = new Vector3(0, height * 4 * age * (1 - age));
        var isClose = height == 0 && view && (!App.Television || Vector3.Dot(body.Parent!.Forward, view!.Place.Forward) < .4f);
        body.LocalPosition = ground + arc + new Vector3(0, 0, isOnSpot ? 0 : (isClose ? -Near : -Far) * (1 - age));
        if (view && age < 1 && !isOnSpot && !fighter.characterRenderer.StaysOutside)
            body.Position -= view.Place.Right * view.Excess(body.Position, Maths.Blend(IsLeap && App.Television ? BesideControls : Reach, LastReach, age));
        if (IsLeap && fighter.characterRenderer.MainRenderer is Figure figure)
            figure.IsInAir = age < 1;
        if (mark && fighter.isAlive)
            mark.Active = true;
    }
}
