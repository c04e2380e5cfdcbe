using Game;

namespace Effect;

/// <summary>Lets a skill's movers end at its target.</summary>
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
