/*
 * Finds the methods marked with BeforeFirstSceneAttribute in the loaded assemblies and runs them
 * once until Reset. Run asks Marked for an assembly's functions only the first time and keeps them
 * in known, which outlives Reset, so later runs skip the metadata scan.
 */
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Engine;

static class StartFunctions
{
    static readonly Dictionary<Assembly, Action[]> known = [];
    static bool done;

    public static void Run()
    {
        if (done)
            return;
        // Set before the loop, so a start function that leads back here returns at once.
        done = true;
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
        {
            if (!known.TryGetValue(assembly, out var functions))
                known.Add(assembly, functions = [.. Marked(assembly)]);
            foreach (var function in functions)
                GameLoop.Run(function);
        }
    }

    public static void Reset() => done = false;

    /// <summary>Reads the assembly's attribute metadata directly, which is far faster than reflecting over every method.</summary>
    static unsafe List<Action> Marked(Assembly assembly)
    {
        List<Action> found = [];
        if (assembly.IsDynamic || !assembly.TryGetRawMetadata(out var blob, out var length))
            return found;
        var metadata = new MetadataReader(blob, length);
        EntityHandle mark = default;
        // Only an assembly that uses the attribute from another one has a type reference to it;
        // without one the scan ends early.
        foreach (var type in metadata.TypeReferences)
            if (metadata.StringComparer.Equals(metadata.GetTypeReference(type).Name, nameof(BeforeFirstSceneAttribute)))
                mark = type;
        if (mark.IsNil)
            return found;
        foreach (var handle in metadata.CustomAttributes)
        {
            var attribute = metadata.GetCustomAttribute(handle);
            // The constructor's parent is the attribute's type, while the attribute's own parent
            // is the method it marks.
            if (attribute.Constructor.Kind == HandleKind.MemberReference
                && metadata.GetMemberReference((MemberReferenceHandle)attribute.Constructor).Parent == mark)
                found.Add(((MethodInfo)assembly.ManifestModule.ResolveMethod(MetadataTokens.GetToken(attribute.Parent))!).CreateDelegate<Action>());
        }
        return found;
    }
}
