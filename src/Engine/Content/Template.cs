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

    /// <summary>Lets templates name the classes of this assembly, besides those of the engine.</summary>
    public static void AddClasses(Assembly assembly) => TemplateClasses.Add(assembly);

    /// <summary>
    /// Reads every template and style sheet entry in both layouts. Returns one line per error, with file and line number.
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
                    // The entry is checked inside a parent, as it is used; there "from" is an ordinary attribute.
                    var origin = new TemplateOrigin(entry.Origin.File);
                    var around = new TemplateNode("Object", entry.Line, origin) { Children = { entry.Copy(origin) } };
                    Check(() => new TemplateReader(store).Read(around, origin.File));
                }
            });

            // Files at the top level are keys and settings, not templates.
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
