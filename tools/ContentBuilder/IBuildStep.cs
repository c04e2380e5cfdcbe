namespace ContentBuilder;

/// <summary>
/// One part of the content build, in a folder and namespace of its own. It runs only when one of its inputs, its
/// outputs or the code in that folder has changed. Steps run at the same time and do not read each other's results.
/// </summary>
interface IBuildStep
{
    string Name { get; }

    /// <summary>Files and folders below <c>content/</c> that the step reads.</summary>
    IEnumerable<string> Inputs { get; }

    /// <summary>
    /// Reads from <paramref name="content"/> and writes to the empty folder <paramref name="output"/>. The builder then moves the
    /// files into place and removes stale ones. If the step reports errors, the last good files stay.
    /// </summary>
    void Run(string content, string output, Report report);
}
