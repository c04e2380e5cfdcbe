using System.Collections;
using System.Reflection;
using System.Text;

namespace GameClient.Scripting;

/// <summary>
/// Defines what scripts can reach: the public classes of a few namespaces and some simple ones of the base library, except those that
/// give access to files, programs or reflection. A member is blocked if its signature names a blocked class.
/// </summary>
static class ScriptReach
{
    static readonly HashSet<string> open =
    [
        "Engine", "Game", "GameClient", "GameUI", "QarnUtility",
        "ZorvPlugin.Common", "ZorvPlugin.Data.Json", "ZorvPlugin.Localization", "ZorvPlugin.Pack",
    ];

    static readonly Assembly client = typeof(ScriptReach).Assembly, engine = typeof(EngineObject).Assembly;

    /// <summary>Types whose values scripts may pass along, but whose members they can't reach.</summary>
    static readonly HashSet<Type> opaque =
    [
        typeof(void), typeof(object), typeof(ValueType), typeof(Enum), typeof(Type), typeof(Delegate), typeof(MulticastDelegate),
        typeof(LuaTable), typeof(LuaFunction),
    ];

    static readonly HashSet<Type> library =
    [
        typeof(bool), typeof(char), typeof(sbyte), typeof(byte), typeof(short), typeof(ushort), typeof(int), typeof(uint), typeof(long),
        typeof(ulong), typeof(float), typeof(double), typeof(decimal), typeof(string), typeof(DateTime), typeof(TimeSpan), typeof(DayOfWeek),
        typeof(Math), typeof(MathF), typeof(Nullable<>), typeof(Array), typeof(StringBuilder), typeof(Exception),
        typeof(IEnumerable), typeof(IEnumerator), typeof(ICollection), typeof(IList), typeof(IDictionary), typeof(ArrayList), typeof(Hashtable),
        typeof(IEnumerable<>), typeof(IEnumerator<>), typeof(ICollection<>), typeof(IList<>), typeof(IDictionary<,>), typeof(IReadOnlyList<>),
        typeof(IReadOnlyCollection<>), typeof(IReadOnlyDictionary<,>), typeof(KeyValuePair<,>), typeof(List<>), typeof(Dictionary<,>),
        typeof(HashSet<>), typeof(Queue<>), typeof(Stack<>), typeof(LinkedList<>), typeof(LinkedListNode<>),
    ];

    static readonly HashSet<Type> closed =
    [
        typeof(Files), typeof(GameLoop), typeof(PhoneServices), typeof(ResourcePack), typeof(Template), typeof(WebRequest), typeof(Window),
        typeof(BuiltContent), typeof(CacheFile), typeof(DirUtil),
    ];

    static readonly HashSet<(Type, string)> closedMembers =
    [
        (typeof(App), nameof(App.ContentFolder)), (typeof(App), nameof(App.DataFolder)), (typeof(RenderTexture), nameof(RenderTexture.Save)),
        (typeof(Client), nameof(Client.DbFileName)), (typeof(Client), nameof(Client.ConfigFileName)),
        (typeof(ModConfig), nameof(ModConfig.InitConfig)), (typeof(UResources), nameof(UResources.RemoveAsset)),
    ];

    static readonly Dictionary<Type, bool> judged = [];
    static readonly HashSet<string> namespaces = FindNamespaces();

    /// <summary>Whether values of this type may come to scripts and back.</summary>
    public static bool Allows(Type type)
    {
        if (judged.TryGetValue(type, out var allowed))
            return allowed;
        judged[type] = true; // This stops the recursion for types that refer to themselves.
        return judged[type] = Judge(type);
    }

    static bool Judge(Type type)
    {
        if (type.HasElementType)
            return !type.IsPointer && Allows(type.GetElementType()!);
        if (type.IsConstructedGenericType && !Array.TrueForAll(type.GenericTypeArguments, Allows))
            return false;
        if (type.IsSubclassOf(typeof(Delegate)) && !type.ContainsGenericParameters)
            return type.GetMethod("Invoke") is { } invoke && Allows(invoke);
        var definition = type.IsConstructedGenericType ? type.GetGenericTypeDefinition() : type;
        if (opaque.Contains(definition) || library.Contains(definition))
            return true;
        if (!type.IsVisible || closed.Contains(definition))
            return false;
        return type.DeclaringType is { } outer ? Allows(outer)
            : type == typeof(UResources) || type.Namespace is { } place && open.Contains(place) && (type.Assembly == client || type.Assembly == engine);
    }

    /// <summary>Whether scripts may use what this class declares.</summary>
    public static bool Opens(Type type) => !opaque.Contains(type) && !type.IsSubclassOf(typeof(Delegate)) && Allows(type);

    public static bool Allows(MemberInfo member) => !closedMembers.Contains((member.DeclaringType!, member.Name)) && member switch
    {
        Type nested => Allows(nested),
        FieldInfo field => Allows(field.FieldType),
        PropertyInfo property => Allows(property.PropertyType) && property.GetIndexParameters().Length == 0,
        MethodBase method => !method.IsGenericMethodDefinition && Array.TrueForAll(method.GetParameters(), parameter => Allows(parameter.ParameterType))
            && (method is not MethodInfo { ReturnType: var result } || Allows(result)),
        _ => false,
    };

    /// <summary>Finds a class by its full name, searching the game first.</summary>
    public static Type? Find(string name)
    {
        var found = name.Contains('`')
            ? Type.GetType(name, _ => null, (_, part, _) => Search(part), throwOnError: false)
            : Search(name);
        return found is not null && Allows(found) ? found : null;
    }

    static Type? Search(string name) => client.GetType(name) ?? typeof(object).Assembly.GetType(name) ?? engine.GetType(name)
        ?? library.FirstOrDefault(type => type.FullName == name);

    /// <summary>Whether this is the namespace of a class that scripts can reach.</summary>
    public static bool IsNamespace(string name) => namespaces.Contains(name);

    /// <summary>The top-level namespaces.</summary>
    public static IEnumerable<string> Roots => namespaces.Where(name => !name.Contains('.'));

    static HashSet<string> FindNamespaces()
    {
        var found = new HashSet<string>();
        foreach (var name in open.Concat(library.Select(type => type.Namespace!)).Append(typeof(UResources).Namespace!))
            for (var end = name.Length; end > 0; end = name.LastIndexOf('.', end - 1))
                found.Add(name[..end]);
        return found;
    }
}
