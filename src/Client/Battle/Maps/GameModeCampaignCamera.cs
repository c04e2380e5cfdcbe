namespace Game;

/// <summary>Follows the group of marching heroes at a fixed offset, or goes to a place that a script has named.</summary>
public class GameModeCampaignCamera : Singleton<GameModeCampaignCamera>
{
    /// <summary>Units a second for each unit of <see cref="maxDelta"/>.</summary>
    const float Pace = 50;

    public Vector3 OffsetPos;
    public Vector3 CameraAngle;

    /// <summary>Farther than this from the group the camera moves twice as fast.</summary>
    float limitDistance;
    Place? heroGroup;
    Vector3 worldPosition;
    float maxDelta;

    /// <summary>Where a smooth move has come to; the follow camera on the same object moves that object too.</summary>
    Vector3 movedTo;

    public bool disableFollowHeroGroup { get; private set; }

    protected override void OnStarted()
    {
        FindGroup();
        EnableFollowGroup();
        limitDistance = OffsetPos.Length * 1.5f;
        maxDelta = .5f;
    }

    void FindGroup()
    {
        if (HeroGroup.instance)
            SetTarget(HeroGroup.instance, false);
    }

    /// <param name="islerp">False makes the camera jump there.</param>
    public void SetTarget(HeroGroup target, bool islerp)
    {
        heroGroup = target.Place;
        if (!islerp)
            Place.Position = heroGroup.Position + OffsetPos;
    }

    public void EnableFollowGroup() => disableFollowHeroGroup = false;

    public void SmoothMoveToWorldPosition(Vector3 pos, float maxDelta)
    {
        disableFollowHeroGroup = true;
        this.maxDelta = maxDelta;
        worldPosition = pos;
        movedTo = Place.Position;
    }

    /// <summary>Looks at the heroes from the other side for the rest of the scene.</summary>
    public void ReverseCamera()
    {
        OffsetPos = new(-15, 29, 1);
        CameraAngle = new(50, 144, 0);
        FindGroup();
    }

    protected override void OnLateFrame()
    {
        var step = maxDelta * Pace * Time.Delta;
        if (disableFollowHeroGroup)
        {
            Place.Position = movedTo = Maths.MoveTowards(movedTo, worldPosition, step);
            return;
        }
        if (!heroGroup)
            return;
        if (Vector3.Distance(Place.Position, heroGroup.Position) > limitDistance)
            step *= 2;
        Place.Position = Maths.MoveTowards(Place.Position, heroGroup.Position + OffsetPos, step);
        Place.Angles = CameraAngle;
    }
}
