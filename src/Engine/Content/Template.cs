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

    /// <summary>
    /// Reads every template below the content folder and every entry of the style sheet, in both layouts. Returns all
    /// mistakes, a line each with file and line.
    /// </summary>
    public static string[] CheckAll()
    {
        var television = App.Television;
        var mistakes = new SortedSet<string>(StringComparer.Ordinal);
        foreach (var layout in (ReadOnlySpan<bool>)[!television, television])
        {
            App.Television = layout;
            Resources.Reset();
            var store = Resources.Store;
            Check(() =>
            {
                foreach (var entry in store.Styles.Entries)
                {
                    // As it is used: inside of something, where "from" is a value like others.
                    var origin = new TemplateOrigin(entry.Origin.File);
                    var around = new TemplateNode("Object", entry.Line, origin) { Children = { entry.Copy(origin) } };
                    Check(() => new TemplateReader(store).Read(around, origin.File));
                }
            });

            // Files beside the folders are keys and settings.
            foreach (var file in store.Files.Paths)
                if (file.Contains('/') && file.EndsWith(".xml", StringComparison.OrdinalIgnoreCase) && !StyleSheet.IsSheet(file))
                    Check(() => store.ReadTemplate(file));
        }
        return [.. mistakes];

        void Check(Action read)
        {
            try
            {
                read();
            }
            catch (TemplateException e)
            {
                mistakes.UnionWith(e.Message.Split('\n'));
            }
        }
    }
}
