using System.Reflection;
using System.Text;

namespace Engine;

/// <summary>Reads template files: trees of objects with their components, values, references and events.</summary>
public static class Template
{
    /// <summary>The prototype of a template's text. <paramref name="file"/> is named in errors.</summary>
    /// <exception cref="TemplateException">A wrong class, field, method, value or resource, with file and line.</exception>
    public static SceneObject Read(string xml, string file) =>
        (SceneObject)new TemplateReader(Resources.Store).Read(TemplateNode.Parse(Encoding.UTF8.GetBytes(xml), new TemplateOrigin(file)), file);

    /// <summary>The classes that templates may name: those of the engine and of these assemblies.</summary>
    public static void AddClasses(Assembly assembly) => TemplateClasses.Add(assembly);

    /// <summary>Reads every template of the content folder in both layouts and returns all mistakes, a line each with file and line.</summary>
    public static string[] CheckAll()
    {
        var television = App.Television;
        var mistakes = new SortedSet<string>(StringComparer.Ordinal);
        foreach (var layout in (ReadOnlySpan<bool>)[!television, television])
        {
            App.Television = layout;
            Resources.Reset();
            foreach (var file in Resources.Store.Files.Paths)
                Check(file, mistakes);
        }
        return [.. mistakes];
    }

    static void Check(string file, SortedSet<string> mistakes)
    {
        if (!file.EndsWith(".xml", StringComparison.OrdinalIgnoreCase) || file == $"{StyleSheet.Path}.xml")
            return;
        try
        {
            if (Resources.Store.ReadTemplate(file) is SceneObject template)
                template.DestroyNow();
        }
        catch (TemplateException e)
        {
            mistakes.UnionWith(e.Message.Split('\n'));
        }
    }
}
