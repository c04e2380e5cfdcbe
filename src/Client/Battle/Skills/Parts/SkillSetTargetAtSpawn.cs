using Game;

namespace Effect;

/// <summary>Makes the skill's <see cref="MoveByCurve"/> components end at its target.</summary>
public class SkillSetTargetAtSpawn : Component
{
    public bool includeChildren = true;

    readonly List<MoveByCurve> movers = [];

    public void SetTargetPosition(Vector3 target)
    {
        movers.Clear();
        Object.GetAllBelow(movers, hidden: true);
        foreach (var mover in movers)
            if (includeChildren || mover.Object == Object)
                mover.SetTargetPosition(target);
    }
}
