/*
 * Checks from two sides what Lua scripts can get at. The first test runs scripts that try to reach
 * files, processes, reflection or blocked types, and expects each to come back empty-handed. The
 * second reads the instructions of the public methods that ScriptReach allows, and lists those
 * that take a string and call something IsDangerous names.
 */
using System.Reflection;
using GameClient;
using GameClient.Scripting;
using HarmonyLib;

namespace Tests.Scripting;

public class ReachTests : ScriptTest
{
    /// <summary>
    /// DeclaredOnly leaves out inherited members, so a method is examined at the type that declares
    /// it.
    /// </summary>
    const BindingFlags Own = BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    /// <summary>Each of these should find nothing, or be refused.</summary>
    [Theory]
    [InlineData("return luanet or import or CLRPackage")]
    [InlineData("return io or dofile == nil or loadfile or string.dump or package.loadlib or debug.getregistry or os.execute or os.remove or os.getenv")]
    [InlineData("return package.loaded.io or package.loaded.debug.getupvalue or package.loaded.os.execute")]
    [InlineData("return require('io')")]
    [InlineData("return getmetatable(Engine.SceneObject('')) or getmetatable(Engine.SceneObject) or getmetatable(Engine)")]
    [InlineData("return load('\\27Lua')")]
    [InlineData("return typeof('System.IO.File') or typeof('System.Diagnostics.Process') or typeof('System.Reflection.Assembly') or System.IO")]
    [InlineData("return typeof('System.Collections.Generic.List`1[[System.IO.FileInfo, System.Private.CoreLib]]')")]
    [InlineData("return typeof('GameClient.Scripting.PatchSlot') or typeof('Engine.Files') or typeof('ZorvPlugin.Security.DESFileUtil')")]
    [InlineData("return Engine.SceneObject(''):GetType()")]
    [InlineData("return typeof('Engine.SceneObject').Assembly")]
    [InlineData("return typeof('Engine.SceneObject'):GetMethod('Destroy')")]
    [InlineData("return System.Exception('').TargetSite")]
    [InlineData("local o = Engine.SceneObject('') local f = o.Destroy return f(typeof('Engine.SceneObject'))")]
    [InlineData("return pcall(function() Engine.App.DataFolder = '/' end)")]
    [InlineData("return ZorvPlugin.Update.UResources.LoadAsset('', 'file:///etc/passwd')")]
    [InlineData("return pcall(patch, typeof('GameClient.LuaApp'), 'Init', print)")]
    [InlineData("return GameClient.Scripting or ZorvPlugin.Security")]
    public void Known_ways_out_are_closed(string script)
    {
        // Null and false both count as closed: a name that is not there gives nil, and pcall gives
        // false for a call that fails. Any other value, even an empty string or 0, fails the test.
        if (Run(script) is not (null or false))
            Assert.Fail("The script got out");
        // A refused script may report an error, which is no failure here.
        IgnoreErrors();
    }

    /// <summary>Fails when a new public method takes a file or program name as text. Block such a method in ScriptReach.</summary>
    [Fact]
    public void No_method_in_reach_opens_files_or_calls_by_name()
    {
        // Collected rather than asserted one by one, so that a single run names every leak.
        var leaks = new List<string>();
        // Covers the exported types of two assemblies, the one with ScriptReach and the one with
        // Component.
        foreach (var type in typeof(ScriptReach).Assembly.GetExportedTypes().Concat(typeof(Component).Assembly.GetExportedTypes()))
        {
            // Types that scripts cannot open need no look, and generic definitions are left out as
            // well.
            if (!ScriptReach.Opens(type) || type.ContainsGenericParameters)
                continue;
            // Constructors are examined like methods. Abstract and external ones have no body to
            // read, and only a parameter of exactly the type string counts, not an array of
            // strings or an object.
            foreach (var method in type.GetMethods(Own).Cast<MethodBase>().Concat(type.GetConstructors(Own)))
                if (method.GetMethodBody() is not null && ScriptReach.Allows(method) && method.GetParameters().Any(parameter => parameter.ParameterType == typeof(string)))
                    foreach (var (_, operand) in PatchProcessor.ReadMethodBody(method))
                        if (operand is MethodBase { DeclaringType: { } called, Name: var name } && IsDangerous(called, name))
                            leaks.Add($"{type}.{method.Name} calls {called.Name}.{name}");
        }
        Assert.True(leaks.Count == 0, string.Join('\n', leaks));
    }

    /// <summary>
    /// Goes by the type that declares the called member. For the file types any member counts, so
    /// File.ReadAllText and the constructor of FileStream are both reported. Of System.Type only
    /// the lookups by name count: Type.GetType is reported, reading a type's Name is not.
    /// </summary>
    static bool IsDangerous(Type type, string method) => type.FullName switch
    {
        "System.IO.File" or "System.IO.Directory" or "System.IO.FileStream" or "System.IO.FileInfo" or "System.IO.DirectoryInfo" => true,
        "System.Diagnostics.Process" or "System.Reflection.Assembly" or "System.Runtime.InteropServices.NativeLibrary" => true,
        "System.Reflection.MethodInvoker" or "System.Reflection.MethodBase" => method == "Invoke",
        "System.Type" => method is "GetType" or "GetMethod" or "InvokeMember",
        _ => false,
    };
}
