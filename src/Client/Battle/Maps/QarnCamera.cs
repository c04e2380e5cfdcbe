namespace Game;

/// <summary>
/// Looks from behind and above at the centre of the heroes and their targets, and makes obstacles translucent, if a script wants that. It sleeps in fights, where the
/// <see cref="View"/> moves the camera.
/// </summary>
public class QarnCamera : Component
{
    public static QarnCamera Instance { get; private set; } = null!;

    /// <summary>Follows only the target, for setting up a scene.</summary>
    public bool InEditMode;
    public CharacterCom? TargetCharacter;
    public Place? Target;
    public Camera Cam { get; private set; } = null!;
    public BoxCollider? boxcTirgger { get; private set; }

    /// <summary>The camera's offset above and behind the point that it looks at.</summary>
    public float Height, Distance = 10, DistanceOnTV = 6;
    public float Forward = 1;

    /// <summary>Pitch, yaw and roll.</summary>
    public Vector3 RotOffset;
    public float PositionDamping = 3;

    /// <summary>How far the look-at point is shifted from the character towards the camera.</summary>
    public float FollowOffset;
    public float RotationDamping = .5f;

    /// <summary>Within this distance the camera does not ease.</summary>
    public float MinFallowDis = 1;
    public float CullingBuildingAlpha = .3f;

    /// <summary>Makes the camera turn and rise slowly, for tutorials.</summary>
    public bool IsGuide;

    /// <summary>Whether any hero has an attack target.</summary>
    public bool isFight;
    public float CurrentAngleY;

    /// <summary>The renderers that are translucent now, by object id.</summary>
    public readonly Dictionary<int, Renderer> dicTriggerCast = [];

    Vector3 Back(float yaw) => Quaternion.FromAngles(0, yaw, 0) * Vector3.Forward * -Distance;

    protected override void OnCreated()
    {
        Instance = this;
        Cam = Object.Get<Camera>()!;
        boxcTirgger = Object.Get<BoxCollider>();
        Place.LocalAngles = Place.LocalAngles with { Z = 0 };
        if (Client.Config.IsTVMode)
            Distance = DistanceOnTV;
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(Instance, this))
            Instance = null!;
    }

    /// <param name="lerp">Whether to move smoothly instead of jumping.</param>
    public void SetTarget(CharacterCom targetCharacter, bool lerp)
    {
        (TargetCharacter, Target) = (targetCharacter, targetCharacter.transform);
        if (boxcTirgger)
        {
            // The trigger covers the half of the line of sight nearest the camera.
            var sight = (int)MathF.Sqrt(Distance * Distance + Height * Height);
            boxcTirgger.Size = new(1, 1, sight / 2);
            boxcTirgger.Center = new(0, 0, sight / 4);
        }
        if (!lerp)
            Place.Position = Above(Target.Position + Back(RotOffset.Y), Target.Position.Y);
    }

    Vector3 Above(Vector3 point, float ground) => point with { Y = ground + Height };

    public void SetAngleY(float y, bool lerp)
    {
        RotOffset.Y = y;
        if (!lerp)
            Place.Angles = Place.Angles with { Y = y };
        CurrentAngleY = Place.Angles.Y;
    }

    /// <summary>Returns the look-at point for a character at this place.</summary>
    public Vector3 CountOffsetPos(Place trans)
    {
        var away = trans.Position - Above(trans.Position + Back(RotOffset.Y), trans.Position.Y);
        return trans.LocalPosition - (away with { Y = 0 }).Normalized * FollowOffset;
    }

    /// <summary>Returns the centre of the living heroes and their targets.</summary>
    public Vector3 CaluTeamPos()
    {
        isFight = false;
        var (sum, count) = (Vector3.Zero, 0);
        foreach (var hero in Hero.HeroList)
        {
            if (!hero || !hero.characterHealth.isAlive)
                continue;
            sum += CountOffsetPos(hero.transform);
            count++;
            var enemy = hero.characterAttack.attackTarget;
            if (!enemy)
                continue;
            isFight = true;
            sum += CountOffsetPos(enemy.transform);
            count++;
        }
        return count > 0 ? sum / count : CountOffsetPos(Target!);
    }

    protected override void OnLateFrame()
    {
        if (!Target || !TargetCharacter)
            return;
        if (InEditMode)
        {
            Place.Position = Above(Target.Position + Back(RotOffset.Y), Target.Position.Y);
            Place.Angles = RotOffset;
        }
        else if (TargetCharacter.characterHealth.isAlive)
        {
            if (IsGuide)
                FollowGuided(Target);
            else
                Follow(Target);
        }
    }

    void Follow(Place target)
    {
        CurrentAngleY = RotOffset.Y;
        var wanted = Above(CaluTeamPos() + Back(RotOffset.Y), CountOffsetPos(target).Y);
        var eases = isFight && (wanted - Place.Position).LengthSquared > MinFallowDis * MinFallowDis;
        Place.Position = eases ? Maths.Blend(Place.Position, wanted, PositionDamping * Time.Delta) : wanted;
        Place.Angles = RotOffset;
    }

    void FollowGuided(Place target)
    {
        CurrentAngleY = Maths.BlendAngle(CurrentAngleY, RotOffset.Y, RotationDamping * Time.Delta);
        var height = Maths.Blend(Place.Position.Y, CountOffsetPos(target).Y + Height, PositionDamping * Time.Delta);
        Place.Position = (target.Position + Back(CurrentAngleY)) with { Y = height };
        Place.Rotation = Maths.BlendRound(Place.Rotation, Quaternion.FromAngles(RotOffset), RotationDamping * Time.Delta);
    }

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.Object.Get<Renderer>() is { } building && dicTriggerCast.TryAdd(other.Object.Id, building))
            Fade(building, CullingBuildingAlpha);
    }

    protected override void OnTriggerLeft(Collider other)
    {
        if (dicTriggerCast.Remove(other.Object.Id, out var building) && building)
            Fade(building, 1);
    }

    static void Fade(Renderer building, float alpha)
    {
        foreach (var material in building.SharedMaterials)
            material.Set("_AlphaValue", alpha);
    }
}
