namespace Game;

/// <summary>
/// Lets the land glide under the fight of two teams, so that the court and its benches frame it wherever it has moved. It is
/// only shown there: fighters walk on the same ground as before.
/// </summary>
public class GlidingCourt : Component
{
    /// <summary>Seconds that it lags behind. A quick one would let fighters skate.</summary>
    const float Lag = 1.6f;

    /// <summary>How far it may be behind. Who leaps farther would stand on the clouds around it.</summary>
    const float Farthest = 1.6f;

    Vector3 start, speed;
    bool isPlaced;

    protected override void OnCreated() => start = Place.Position;

    protected override void OnLateFrame()
    {
        if (!GameManager.ins || GameManager.ins.gameIsOver || MiddleOfFight() is not { } middle)
            return;
        var wanted = middle + Place.Rotation * (start - ArenaSpawn.Ins!.battleArea.Position);
        var behind = isPlaced ? Maths.Smooth(Place.Position, wanted, ref speed, Lag) - wanted : Vector3.Zero;
        Place.Position = wanted + behind * Math.Min(1, Farthest / Math.Max(behind.Length, Farthest));
        isPlaced = true;
    }

    /// <summary>The middle of the ground on which both sides are seen, or null if one of them is missing.</summary>
    static Vector3? MiddleOfFight()
    {
        var (left, right, near, far) = (float.PositiveInfinity, float.NegativeInfinity, float.PositiveInfinity, float.NegativeInfinity);
        var sides = 0;
        foreach (var side in CharacterManager.allCharacters.Values)
        {
            var fights = false;
            foreach (var fighter in side)
                if (fighter && fighter.Object.Active && fighter.characterHealth.isAlive)
                {
                    var at = fighter.transform.Position + fighter.characterRenderer.Aside;
                    (left, right) = (Math.Min(left, at.X), Math.Max(right, at.X));
                    (near, far) = (Math.Min(near, at.Z), Math.Max(far, at.Z));
                    fights = true;
                }
            sides += fights ? 1 : 0;
        }
        return sides > 1 ? new Vector3(left + right, 0, near + far) / 2 : null;
    }
}
