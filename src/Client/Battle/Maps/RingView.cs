namespace Game;

/// <summary>
/// Turns the battle camera on a ring of fields, whose courts look along the ring. It faces the court on which the heroes fight, and looks
/// down the road to the next one as soon as they set off.
/// </summary>
public class RingView : Component
{
    /// <summary>How far from the next court the view begins to turn to it, and where it faces it squarely.</summary>
    const float Nearing = 8, There = 2;

    /// <summary>How far ahead of who leads the march lies the place that is seen whole.</summary>
    const float Ahead = 6;

    public QarnCamera View;
    public Field Land;

    /// <summary>
    /// How far the view turns from the court to the road that leads there, as a share of the way. The less it turns, the farther aside of the
    /// team the next wave waits in the picture.
    /// </summary>
    public float Turning = 1;

    /// <summary>Seconds that the camera lags behind.</summary>
    public float Lag = .6f;

    float yaw, speed;
    Vector3 shown, shownSpeed;
    bool isUnderWay;

    protected override void OnLateFrame()
    {
        if (!View.Target)
            return;
        var land = Land.Place;
        var at = land.ToLocal(View.Target.Position);
        var goal = GameManager.ins && GameManager.ins.gameModeBase is MarchMode { Goal: { } next } ? land.ToLocal(next) : at;
        var place = PlaceShown(at, goal, Land.Ring);
        if (View.Cam.Active && isUnderWay)
        {
            yaw = Maths.SmoothAngle(yaw, YawAt(at, goal, Turning), ref speed, Lag);
            shown = Maths.Smooth(shown, place, ref shownSpeed, Lag * 2);
        }
        else
            (yaw, shown) = (YawAt(at, goal, Turning), place);
        isUnderWay = true;
        View.RotOffset.Y = land.LocalScale.X < 0 ? -yaw : yaw;
        Land.Shown = land.ToWorld(shown);
        ShowFighters();
    }

    void ShowFighters()
    {
        Land.Fighters.Clear();
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var fighter in side)
                if (fighter && fighter.Object.Active && fighter.characterHealth.isAlive && fighter.characterRenderer.MainRenderer)
                    Land.Fighters.Add((fighter.characterRenderer.Standing, fighter.characterRenderer.Stature));
        foreach (var fallen in DeathAnimation.All)
            if (!fallen.IsLeftBehind)
                Land.Fighters.Add((fallen.Bed with { Y = fallen.Place.Position.Y }, fallen.Size));
    }

    /// <param name="at">Where the heroes are, seen from the ring's middle.</param>
    /// <param name="goal">Where they go, or the same place.</param>
    internal static float YawAt(Vector3 at, Vector3 goal, float turning = 1)
    {
        var court = MathF.Round(Heading(goal) / 90) * 90 + 90;
        return court + Maths.AngleBetween(court, Heading(goal - at)) * turning * Maths.Step(There, Nearing, Vector3.Distance(at, goal));
    }

    /// <summary>The court of the fight, or on the march a place farther on the road, up to the next court.</summary>
    internal static Vector3 PlaceShown(Vector3 at, Vector3 goal, float ring)
    {
        var court = Quaternion.FromAngles(0, MathF.Round(Heading(goal) / 90) * 90, 0) * new Vector3(0, 0, ring);
        return at == goal ? court : at + (court - at).Normalized * MathF.Min((court - at).Length, Ahead);
    }

    static float Heading(Vector3 way) => MathF.Atan2(way.X, way.Z) / Maths.ToRadians;
}
