namespace Effect;

/// <summary>Lets a skill's movers end at its target.</summary>
public class SkillSetTargetAtSpawn : Component
{
    public bool includeChildren = true;

    public void SetTargetPosition(Vector3 target) => throw new NotImplementedException();
}
