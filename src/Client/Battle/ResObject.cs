/*
 * Loads an asset by a path built from type and name on first access, then serves it from a cached
 * field.
 */
namespace Game;

/// <summary>A template that is loaded when it is first needed.</summary>
public sealed class ResObject
{
    public string name = "";
    public ResObjectType type;
    SceneObject? _object;

    /// <summary>
    /// Only a successful load is kept, so after a null result the next access tries again.
    /// </summary>
    public SceneObject? Obj => _object ? _object : _object = type switch
    {
        ResObjectType.HUD => UResources.Load<SceneObject>("UI/HUD/" + name),
        ResObjectType.Effect => UResources.Load<SceneObject>("effect/" + name),
        ResObjectType.ResLoad => Resources.Load<SceneObject>(name),
        _ => null,
    };

    public static implicit operator SceneObject?(ResObject? resource) => resource?.Obj;
}
