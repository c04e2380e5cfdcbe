namespace Game;

/// <summary>Shows a fighter coming to his spot from behind, or from beyond the edge of the picture on his side.</summary>
/// <param name="duration">Seconds until he is there.</param>
/// <param name="height">How high he leaps on the way.</param>
/// <param name="isOnSpot">Whether he is there already, and only leaps.</param>
/// <param name="unseen">For how many of the seconds nobody sees him, because another still falls there. Then he leaps in and lands heavily.</param>
sealed class Entrance(CharacterHealth fighter, Place body, FootMark? mark, float duration, float height, bool isOnSpot, float unseen)
{
    /// <summary>How far away he begins, and how far if he runs in from where scenery or, in a high picture, the controls are close.</summary>
    const float Far = 3, Near = 1.2f;

    /// <summary>
    /// The room to each side with which he stays in the picture while he begins and when he comes to his spot. In a wide picture a leap begins beside
    /// the controls in its upper corners.
    /// </summary>
    const float Reach = 1.2f, LastReach = .75f, BesideControls = 1.9f;

    static readonly SceneObject? landing = UResources.Load<SceneObject>("effect/landing");

    readonly Vector3 ground = body.LocalPosition;
    float timer;
    bool isInRealTime;

    public bool IsOver => timer >= duration;

    /// <summary>The game seconds until he is there.</summary>
    public float Left => Math.Max(0, duration - timer) * (isInRealTime ? Time.Scale : 1);
    public bool IsLeap => height > 0;
    public bool IsFromSide => unseen > 0;
    public bool IsSeen => timer >= unseen;

    /// <summary>In the slow time after the last blow he would still hang in the air when the winners are shown. So he lands in real time.</summary>
    public void LandBeforeJoy() => isInRealTime = true;

    public void Advance(float seconds)
    {
        if (IsOver)
            return;
        if (isInRealTime && seconds > 0)
            seconds = Time.RealDelta;
        timer += seconds;
        var age = Maths.Clamp01((timer - unseen) / (duration - unseen));
        var view = Camera.Main;
        var arc = new Vector3(0, height * 4 * age * (1 - age));
        if (IsFromSide && view)
            LeapFromSide(view, arc, age);
        else
        {
            var isClose = height == 0 && view && (!App.Television || Vector3.Dot(body.Parent!.Forward, view!.Place.Forward) < .4f);
            body.LocalPosition = ground + arc + new Vector3(0, 0, isOnSpot ? 0 : (isClose ? -Near : -Far) * (1 - age));
            if (view && age < 1 && !isOnSpot && !fighter.characterRenderer.StaysOutside)
                body.Position -= view.Place.Right * view.Excess(body.Position, Maths.Blend(IsLeap && App.Television ? BesideControls : Reach, LastReach, age));
        }
        if (IsLeap && fighter.characterRenderer.MainRenderer is Figure figure)
            figure.IsInAir = age < 1;
        if (mark && fighter.isAlive)
            mark.Active = IsSeen;
    }

    /// <summary>
    /// In a wide picture he comes from beyond its edge, below the bars of both sides. In a high one he would fill half of it while the edge cuts through him, so
    /// he comes down from as high as the controls leave room.
    /// </summary>
    void LeapFromSide(Camera view, Vector3 arc, float age)
    {
        const float anywhere = 50, grim = .7f, appearing = .15f, room = .2f, lowest = .15f;
        var looks = fighter.characterRenderer;
        if (fighter.isAlive)
            looks.Fade(!IsSeen ? 0 : App.Television ? 1 : Math.Min(1, age / appearing));
        body.LocalPosition = ground;
        var spot = body.Position;
        var foe = CharacterManager.Ins.FindNearstEneny(looks);
        var isAtLeft = foe ? Vector3.Dot(looks.WayFrom(foe!.characterRenderer), view.Place.Right) < 0 : looks.IsOurs; // Duellists change their sides.
        var side = view.Place.Right * (isAtLeft ? -1 : 1);
        if (App.Television)
        {
            var way = anywhere - MathF.Abs(view.Excess(spot + side * anywhere, -Reach));
            arc.Y = Math.Min(arc.Y, Math.Max(view.HeightBelow(HUDSpace.TextCeiling, spot) - looks.Crown * looks.Stature, lowest));
            body.LocalPosition = ground + arc;
            body.Position += side * (way * (1 - age));
        }
        else
            body.Position += Vector3.Up * (Math.Max(0, view.HeightBelow(HUDSpace.Ceiling, spot) - (looks.Crown + room) * looks.Stature) * (1 - age * age));
        if (!IsOver || !fighter.isAlive)
            return;
        if (landing)
            Pool.SpawnEffect(landing, spot);
        CharacterRenderer.ShakeView(1);
        looks.Feel("fierce", grim);
    }
}
