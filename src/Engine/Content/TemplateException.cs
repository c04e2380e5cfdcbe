namespace Engine;

public sealed class TemplateException(string file, int line, string text) : Exception($"{file}({line}): {text}")
{
    public string File { get; } = file;
    public int Line { get; } = line;
}
