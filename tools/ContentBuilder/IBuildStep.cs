namespace ContentBuilder;

/// <summary>
/// One part of the content build. The builder runs it only when one of its inputs, its outputs or the builder
/// itself has changed since the last run.
/// </summary>
interface IBuildStep
{
    string Name { get; }

    /// <summary>Files and folders below <c>content/</c> that the step reads.</summary>
    IEnumerable<string> Inputs { get; }

    /// <summary>Reads below <paramref name="content"/>, writes below <paramref name="output"/>. Mistakes in the content are reported with file and line.</summary>
    void Run(string content, string output, Report report);
}
