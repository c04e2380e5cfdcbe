using System.Collections;
using System.Reflection;
using System.Text;
using Tz4;

namespace GameClient.Scripting;

/// <summary>
/// Defines what scripts can reach: the game's own public classes, and of the engine and the base library what is listed. A member is
/// blocked if its signature names a class out of reach. Files, programs, the network and reflection are in no list. Whatever scripts do to
/// the game's own classes, those reach only the files that <see cref="Files"/> and the hosts that <see cref="Hosts"/> allow.
/// </summary>
static partial class ScriptReach
{
    /// <summary>The namespaces of the game's own classes. Those of the network, ciphers, database and updates are left out.</summary>
    static readonly HashSet<string> open =
    [
        "Effect", "Game", "GameClient", "GameUI", "QarnUtility", "Shadow", "Tz4",
        "ZorvPlugin.Common", "ZorvPlugin.Data.Json", "ZorvPlugin.Focus", "ZorvPlugin.Localization", "ZorvPlugin.Pack", "ZorvPlugin.UI",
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

    /// <summary>Classes in open namespaces that serve the game's own handling of files, keys and reflection.</summary>
    static readonly HashSet<Type> closed =
    [
        typeof(BuiltContent), typeof(CacheFile), typeof(CommonInfo), typeof(DirUtil), typeof(DownloadTexture), typeof(ReflectionExtensionMethods),
        typeof(TestPlatform),
    ];

    /// <summary>Members that name files, or methods for the platform to call.</summary>
    static readonly HashSet<(Type, string)> closedMembers =
    [
        (typeof(Client), nameof(Client.DbFileName)), (typeof(Client), nameof(Client.ConfigFileName)),
        (typeof(ModConfig), nameof(ModConfig.Adjust)), (typeof(ModConfig), nameof(ModConfig.InitConfig)),
        (typeof(UResources), nameof(UResources.RemoveAsset)), (typeof(AnchorManager), nameof(AnchorManager.SetAnchorCallback)),
        (typeof(SDKManager), nameof(SDKManager.SetUserCallback)), (typeof(SDKManager), nameof(SDKManager.SetOrderCallback)),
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
        if (type.Assembly == engine)
            return engineClasses.Contains(definition) || engineMembers.ContainsKey(definition);
        if (!type.IsVisible || closed.Contains(definition))
            return false;
        return type.DeclaringType is { } outer ? Allows(outer)
            : type == typeof(UResources) || type.Assembly == client && type.Namespace is { } place && open.Contains(place);
    }

    /// <summary>Whether scripts may use what this class declares.</summary>
    public static bool Opens(Type type) => !opaque.Contains(type) && !type.IsSubclassOf(typeof(Delegate)) && Allows(type);

    /// <summary>Whether a class that scripts can reach keeps this member, or its accessors, from them.</summary>
    public static bool Withholds(MemberInfo member)
    {
        var type = member.DeclaringType!;
        var name = member is MethodInfo { IsSpecialName: true } && member.Name.IndexOf('_') is > 0 and var end ? member.Name[(end + 1)..] : member.Name;
        return closedMembers.Contains((type, name))
            || engineMembers.TryGetValue(type, out var listed) && !listed.Contains(name)
                && !(member is MethodBase method && listed.Contains(PatchSlot.Signature(method)));
    }

    public static bool Allows(MemberInfo member) => !Withholds(member) && member switch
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
        foreach (var name in open.Concat(library.Append(typeof(EngineObject)).Append(typeof(UResources)).Select(type => type.Namespace!)))
            for (var end = name.Length; end > 0; end = name.LastIndexOf('.', end - 1))
                found.Add(name[..end]);
        return found;
    }
}
