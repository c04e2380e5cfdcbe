namespace Game;

/// <summary>Spawns and despawns the short-lived objects of a fight through the pools "skill", "effect" and "hud".</summary>
public static class Pool
{
    static QarnUtility.Pool Skills => QarnUtility.Pool.GetPool("skill");
    static QarnUtility.Pool Effects => QarnUtility.Pool.GetPool("effect");
    static QarnUtility.Pool Huds => QarnUtility.Pool.GetPool("hud");

    public static SceneObject SpawnSkill(SceneObject template) => SpawnSkill(template, template.Place.Position);
    public static SceneObject SpawnSkill(SceneObject template, Vector3 position) => SpawnSkill(template, position, template.Place.Rotation);
    public static SceneObject SpawnSkill(SceneObject template, Vector3 position, Quaternion rotation) => Skills.Spawn(template, position, rotation);
    public static void DespawnSkill(SceneObject instance) => Skills.Despawn(instance);

    public static SceneObject SpawnEffect(SceneObject template) => SpawnEffect(template, template.Place.Position);
    public static SceneObject SpawnEffect(SceneObject template, Vector3 position) => SpawnEffect(template, position, template.Place.Rotation);
    public static SceneObject SpawnEffect(SceneObject template, Vector3 position, Quaternion rotation) => Effects.Spawn(template, position, rotation);
    public static void DespawnEffect(SceneObject instance) => Effects.Despawn(instance);

    /// <summary>Ends all passing effects at once, when the picture cuts to something else.</summary>
    internal static void EndEffects()
    {
        foreach (var effect in Effects.Object.GetAllBelow<EffectAutoDespawn>())
            if (QarnUtility.Pool.Holds("effect", effect.Object))
                DespawnEffect(effect.Object);
    }

    public static SceneObject SpawnHUD(SceneObject template, Place parent)
    {
        var instance = Huds.Spawn(template);
        instance.Place.SetParent(parent, keepWorld: false);
        instance.Place.ToFront();
        if (instance.Layer != parent.Object.Layer)
            instance.SetLayerBelow(parent.Object.Layer);
        return instance;
    }

    public static void DespawnHUD(SceneObject instance) => Huds.Despawn(instance);

    /// <summary>Like <see cref="DespawnHUD"/>, but destroys the instance if a scene change has already removed its pool.</summary>
    public static void ReleaseHUD(SceneObject instance)
    {
        if (QarnUtility.Pool.Holds("hud", instance))
            DespawnHUD(instance);
        else
            instance.Destroy();
    }
}
