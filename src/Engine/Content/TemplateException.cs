namespace Engine;

/// <summary>Mistakes in a template, a line of text each, as compilers write them.</summary>
public sealed class TemplateException : Exception
{
    public TemplateException(string file, int line, string text) : base($"{file}({line}): {text}") => (File, Line) = (file, line);

    internal TemplateException(List<TemplateException> mistakes) : base(string.Join('\n', mistakes.Select(mistake => mistake.Message).Distinct())) =>
        (File, Line) = (mistakes[0].File, mistakes[0].Line);

    /// <summary>The place of the first mistake.</summary>
    public string File { get; }
    public int Line { get; }
}
