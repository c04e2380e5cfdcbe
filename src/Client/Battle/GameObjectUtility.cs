namespace Game;

public static class GameObjectUtility
{
    /// <summary>Returns the skill component of the template itself, not of a copy.</summary>
    public static SkillBase? LoadSkillFromUpdate(string name)
    {
        var prefab = UResources.Load<SceneObject>("skill/" + name);
        if (prefab)
            return prefab.Get<SkillBase>();
        Log.Error($"技能{name}不存在！");
        return null;
    }

    public static SceneObject LoadBuffFromUpdate(string name) => UResources.Load<SceneObject>(name)!.Clone();

    /// <summary>Creates a copy of a template.</summary>
    public static SceneObject LoadAndIns(string name) => LoadAndIns(name, Vector3.Zero, Quaternion.Identity);
    public static SceneObject LoadAndIns(string name, Vector3 position, Quaternion rotation) => UResources.Load<SceneObject>(name)!.Clone(position, rotation);

    /// <summary>Attaches an object to a parent, at the parent's position and rotation.</summary>
    /// <param name="lossyScaleOne">Whether the object keeps its size in the world.</param>
    public static void SetGameObjectParent(SceneObject instance, Place parent, bool lossyScaleOne)
    {
        var place = instance.Place;
        place.Parent = parent;
        place.LocalPosition = Vector3.Zero;
        place.LocalRotation = Quaternion.Identity;
        if (!lossyScaleOne)
            place.LocalScale = Vector3.One;
    }
}
