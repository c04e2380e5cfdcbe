/*
 * Follow keeps the marker at the hero and turns it to the default aim or, once the pointer has
 * left the button, to the ground under it, from which AimAt derives targetPoint. If the ray meets
 * no ground, the last direction and target stay.
 */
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

    protected override bool Reaches(Vector3 from, Vector3 aim, Vector3 fighter)
    {
        const float halfWidth = 1.4f, halfAngle = 30;
        // In the marker's axes Z is the distance ahead and X the offset sideways; 5 ahead, the 30
        // degrees allow about 2.9 to each side.
        var at = Quaternion.Inverse(Quaternion.Looking((aim - from) with { Y = 0 })) * (fighter - from);
        return at.Z > 0 && at.Z < size && MathF.Abs(at.X) < (runeInfo.runeType == SkillRuneType.Line ? halfWidth : at.Z * MathF.Tan(halfAngle * MathF.PI / 180));
    }

    protected override void Follow(Place user)
    {
        Place.Position = SeenGround.ToSeen(user.Position, hero);
        if (!Out)
            Place.LookAt(targetPoint = FindAim(static _ => true));
        else if (Physics.Cast(PointerRay, out var hit, ViewLength, LayerManager.ins.landLine | LayerManager.ins.t4m))
        {
            var seen = hit.Point with { Y = user.Position.Y };
            Place.LookAt(seen);
            AimAt(seen);
        }
    }
}
