namespace Game;

/// <summary>A marker that points from the hero towards the pointer.</summary>
public class RuneLine : RuneBase
{
    protected override void OnFirstShown()
    {
        canUseSkill = true;
        Place.Position = characterTrans!.Position;
        targetPoint = FindAim(static _ => true);
        Place.LookAt(targetPoint);
    }

    protected override void Follow(Place user)
    {
        Place.Position = SeenGround.ToSeen(user.Position, hero!);
        if (!Out)
            Place.LookAt(targetPoint = FindAim(static _ => true));
        else if (Physics.Cast(PointerRay, out var hit, ViewLength, LayerManager.ins.landLine | LayerManager.ins.t4m))
        {
            var seen = hit.Point with { Y = user.Position.Y };
            targetPoint = PlaceOf(seen);
            Place.LookAt(seen);
        }
    }
}
