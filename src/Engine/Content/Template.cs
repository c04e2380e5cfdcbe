namespace Engine;

/// <summary>Reads template files: trees of objects with their components, values, references and events.</summary>
public static class Template
{
    /// <summary>The prototype of a template's text. <paramref name="file"/> is named in errors.</summary>
    /// <exception cref="TemplateException">A wrong class, field, method, value or resource, with file and line.</exception>
    public static SceneObject Read(string xml, string file) => throw new NotImplementedException();

    /// <summary>The prototype or record of a file. <paramref name="begun"/> learns of it before it is complete.</summary>
    internal static object Load(ResourceStore store, string file, Action<object> begun) => throw new NotImplementedException();

    /// <summary>The classes that templates may name: those of the engine and of these assemblies.</summary>
    public static void AddClasses(System.Reflection.Assembly assembly) => throw new NotImplementedException();
}
