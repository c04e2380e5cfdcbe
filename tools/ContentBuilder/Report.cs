namespace ContentBuilder;

/// <summary>Collects content errors, one per line in compiler format.</summary>
sealed class Report
{
    readonly List<string> errors = [];

    public IReadOnlyList<string> Errors => errors;

    public void Error(string file, int line, string text)
    {
        lock (errors)
            errors.Add($"{file}({line}): error: {text}");
    }

    public void Add(Report other)
    {
        lock (errors)
            errors.AddRange(other.errors);
    }
}
