namespace Game;

/// <summary>Names the mount point to which a buff's effect is attached. Every such effect template has this component.</summary>
public class BuffEffect : Component
{
    public MountPointType mpType;

    /// <param name="effect">The path of the template; empty for none.</param>
    /// <param name="time">The buff's duration, so that the effect can play its closing animation in time.</param>
    internal static SceneObject? Attach(CharacterCom character, string effect, float time = 0)
    {
        var template = effect == "" ? null : UResources.Load<SceneObject>(effect);
        if (!template)
            return null;
        var node = Pool.SpawnEffect(template);
        if (time != 0)
            SetFadeTime(node, time);
        var point = character.transform;
        if (node.Get<BuffEffect>() is { } hold && character.characterSkill.mountPointsDic.TryGetValue(hold.mpType, out var found))
            point = found;
        GameObjectUtility.SetGameObjectParent(node, point, true);
        return node;
    }

    static readonly List<PlayAnimWhenSkillTimesUp> closing = [];

    static void SetFadeTime(SceneObject node, float time)
    {
        closing.Clear();
        node.GetAllBelow(closing, hidden: true);
        foreach (var part in closing)
            part.SetFadeTime(time);
    }

    /// <summary>Returns an attached effect to its pool.</summary>
    internal static void Remove(ref SceneObject? node)
    {
        if (node)
            Pool.DespawnEffect(node);
        node = null;
    }
}
