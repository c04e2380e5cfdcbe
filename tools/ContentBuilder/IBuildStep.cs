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
    /// Reads below <paramref name="content"/>, writes below <paramref name="output"/>, which is empty: the builder
    /// puts the files in their place afterwards and removes what the step wrote last time and now does not.
    /// Mistakes in the content are reported with file and line; then the last good files stay.
    /// </summary>
    void Run(string content, string output, Report report);
}
