/*
 * Inspects a component class by reflection and keeps the result, so that Moments tells which
 * callbacks the class overrides without looking again. Of is the way in: it builds a kind on the
 * first request for a type and returns the same one afterwards. Make and Copy serve cloning, where
 * Copies makes the twins of a whole tree before it copies members, so that references can be
 * mapped to them.
 */
using System.Reflection;

namespace Engine;

/// <summary>Cached facts about a component class: how to construct it and which callbacks it overrides.</summary>
sealed class ComponentKind
{
    static readonly Dictionary<Type, ComponentKind> known = [];

    static readonly (Moments Moment, string Method)[] methods =
    [
        (Moments.Created, nameof(Component.OnCreated)),
        (Moments.Enabled, nameof(Component.OnEnabled)),
        (Moments.Started, nameof(Component.OnStarted)),
        (Moments.Physics, nameof(Component.OnPhysicsStep)),
        (Moments.Frame, nameof(Component.OnFrame)),
        (Moments.Motion, nameof(Component.OnMotion)),
        (Moments.Step, nameof(Component.OnStep)),
        (Moments.Late, nameof(Component.OnLateFrame)),
        (Moments.Overlay, nameof(Component.OnOverlay)),
        (Moments.Disabled, nameof(Component.OnDisabled)),
        (Moments.Destroyed, nameof(Component.OnDestroyed)),
        (Moments.Paused, nameof(Component.OnPaused)),
        (Moments.Switched, nameof(Component.OnSwitched)),
        (Moments.Contact, nameof(Component.OnTriggerEntered)),
        (Moments.Contact, nameof(Component.OnTriggerStays)),
        (Moments.Contact, nameof(Component.OnTriggerLeft)),
    ];

    readonly Type type;
    Action<object, object>? copier;

    ComponentKind(Type type)
    {
        // The loop in Overrides relies on this check, as it climbs the base classes until it meets
        // Component.
        if (type.IsAbstract || !type.IsSubclassOf(typeof(Component)))
            throw new ArgumentException($"{type} is no class of components.");
        this.type = type;
        StepsEvenly = type.GetCustomAttribute<EvenStepsAttribute>() is { On: true };
        foreach (var (moment, method) in methods)
            if (Overrides(type, method))
                Moments |= moment;
    }

    public Moments Moments { get; }

    /// <inheritdoc cref="EvenStepsAttribute"/>
    public bool StepsEvenly { get; }

    public static ComponentKind Of(Type type)
    {
        if (!known.TryGetValue(type, out var kind))
            known.Add(type, kind = new ComponentKind(type));
        return kind;
    }

    public Component Make(SceneObject on)
    {
        // The class's own constructor runs before Kind and Object are set, so it cannot use the
        // object yet. It may be non-public but must take no parameters, or this throws.
        var component = (Component)Activator.CreateInstance(type, nonPublic: true)!;
        component.Kind = this;
        component.Object = on;
        return component;
    }

    public void Copy(Component source, EngineObject copy) => (copier ??= MemberCopier.For(type))(source, copy);

    static bool Overrides(Type type, string method)
    {
        // Climbing the base classes also finds overrides that the type inherits. The check of the
        // base definition leaves out methods that merely share the name, such as overloads or
        // those declared with new.
        for (var t = type; t != typeof(Component); t = t.BaseType!)
            if (t.GetMember(method, MemberTypes.Method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Any(found => ((MethodInfo)found).GetBaseDefinition().DeclaringType == typeof(Component)))
                return true;
        return false;
    }
}
