namespace Engine;

/// <summary>The named colours, styles and ready-made elements that templates can use.</summary>
sealed class StyleSheet
{
    readonly Dictionary<string, Color> colors = [];
    readonly Dictionary<(string Class, string Name), TemplateNode> entries = [];

    /// <exception cref="TemplateException">An entry has no name, or a colour is invalid.</exception>
    public StyleSheet(IEnumerable<TemplateNode> sheets)
    {
        foreach (var entry in sheets.SelectMany(sheet => sheet.Children))
        {
            if (entry.Name == "Colors")
            {
                foreach (var color in entry.Attributes)
                    colors[color.Name] = Color.TryParse(color.Value, out var value) ? value
                        : throw new TemplateException(entry.Origin.File, color.Line, $"\"{color.Value}\" is no colour");
            }
            else if (entry.Attribute("name") is not { } name)
                throw new TemplateException(entry.Origin.File, entry.Line, $"This {entry.Name} has no name");
            else if (!entries.TryAdd((entry.Name, name), entry))
                throw new TemplateException(entry.Origin.File, entry.Line, $"There are two entries {entry.Name} of the name {name}");
        }
    }

    /// <summary>The common sheet is <c>UI/Styles.xml</c>; a feature may add its own, such as <c>UI/Styles.guild.xml</c>.</summary>
    public static bool IsSheet(string file) =>
        file.StartsWith("UI/Styles.", StringComparison.OrdinalIgnoreCase) && file.EndsWith(".xml", StringComparison.OrdinalIgnoreCase);

    public IEnumerable<TemplateNode> Entries => entries.Values;

    public bool TryGetColor(string name, out Color color) => colors.TryGetValue(name, out color);

    /// <summary>Finds the entry for a class or its nearest base class. Plain objects use the entries of Object.</summary>
    public TemplateNode? Find(Type? type, string name)
    {
        for (var t = type; t is not null && t != typeof(Component); t = t.BaseType)
            if (entries.TryGetValue((t.Name, name), out var entry))
                return entry;
        return entries.GetValueOrDefault(("Object", name));
    }
}
