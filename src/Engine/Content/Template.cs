namespace Engine;

/// <summary>Reads template files: trees of objects with their components, values, references and events.</summary>
public static class Template
{
    /// <summary>The prototype of a template's text. <paramref name="file"/> is named in errors.</summary>
    /// <exception cref="TemplateException">A wrong class, field, method, value or resource, with file and line.</exception>
    public static SceneObject Read(string xml, string file) => throw new NotImplementedException();

    /// <summary>The classes that templates may name: those of the engine and of these assemblies.</summary>
    public static void AddClasses(System.Reflection.Assembly assembly) => throw new NotImplementedException();
}
