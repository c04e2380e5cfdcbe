namespace Engine;

/// <summary>Lists the errors in a template, one per line in compiler format.</summary>
public sealed class TemplateException : Exception
{
    public TemplateException(string file, int line, string text) : base($"{file}({line}): {text}") => (File, Line) = (file, line);

    internal TemplateException(List<TemplateException> mistakes) : base(string.Join('\n', mistakes.Select(mistake => mistake.Message).Distinct())) =>
        (File, Line) = (mistakes[0].File, mistakes[0].Line);

    /// <summary>The file of the first error.</summary>
    public string File { get; }
    public int Line { get; }
}
