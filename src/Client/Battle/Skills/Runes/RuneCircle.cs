/*
 * Each frame, Follow sends the marker through GoTo, either to the default aim or, once the pointer
 * has left the button, along the pointer's ray. GoTo sets the marker's place and colour,
 * canUseSkill and targetPoint together.
 */
namespace Game;

/// <summary>A round marker that follows the pointer over the ground.</summary>
public class RuneCircle : RuneBase
{
    const float TargetReach = 30, Missed = 15;

    static readonly List<RayHit> hits = [];

    /// <summary>The sprite that is tinted with the two colours.</summary>
    public PotSprite mat;
    public Color availableColor = new(0, 1, 1), notAvailableColor = new(1, 0, 0);

    protected override void OnFirstShown() => Place.Position = targetPoint = Aim;

    Vector3 Aim => FindAim(target => target.characterHealth.isAlive
        && Vector3.Distance(target.transform.Position, characterTrans!.Position) < TargetReach);

    protected override void Follow(Place user)
    {
        // Stays true if the ray meets only fighters, since the marker then keeps its last place.
        canUseSkill = true;
        if (!Out)
            GoTo(Aim, true);
        else
            FollowPointer();
    }

    void FollowPointer()
    {
        var (ray, layers) = (PointerRay, LayerManager.ins);
        hits.Clear();
        Physics.CastAll(ray, hits, ViewLength, layers.t4m | layers.enemySelect);
        foreach (var hit in hits)
        {
            var isGround = hit.Object.Layer != LayerManager.GetLayerIndex(layers.enemySelect);
            if (!isGround && hit.Body)
                continue; // A fighter is in the way; the ground may be behind it.
            GoTo(isGround ? hit.Point : ray.At(Missed), isGround);
            return;
        }
        if (hits.Count == 0)
            GoTo(ray.At(Missed), false);
    }

    /// <summary>
    /// The size is a diameter: at 6, fighters less than 3 from the aim are reached, whatever their
    /// height.
    /// </summary>
    protected override bool Reaches(Vector3 from, Vector3 aim, Vector3 fighter) => ((fighter - aim) with { Y = 0 }).Length < size / 2;

    void GoTo(Vector3 point, bool usable)
    {
        Place.Position = point;
        // AimAt may move targetPoint off the marker to catch the enemies it covers; the default
        // aim is used as it is.
        if (Out && usable)
            AimAt(point);
        else
            targetPoint = point;
        canUseSkill = usable;
        mat.Color = usable ? availableColor : notAvailableColor;
    }
}
