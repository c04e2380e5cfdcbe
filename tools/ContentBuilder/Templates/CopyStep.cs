/*
 * Copies each top entry of the content folder, except the names it was given, to the same place in
 * the output. Inputs lists the folder afresh whenever it is read, and Run hands each entry to
 * Copy, which descends into folders.
 */
namespace ContentBuilder.Templates;

/// <summary>Copies the files that the client reads unchanged: templates, scenes and the style sheet.</summary>
sealed class CopyStep(string content, string[] except) : IBuildStep
{
    public string Name => "templates";

    public IEnumerable<string> Inputs =>
        Directory.EnumerateFileSystemEntries(content).Select(entry => Path.GetFileName(entry)).Except(except);

    public void Run(string content, string output, Report report)
    {
        foreach (var input in Inputs)
            Copy(Path.Combine(content, input), Path.Combine(output, input));
    }

    static void Copy(string source, string target)
    {
        if (File.Exists(source))
        {
            // Throws if the target exists already, so the output must not hold these files yet.
            File.Copy(source, target);
            return;
        }
        // The folder has to exist before its files are copied; empty ones are created too.
        Directory.CreateDirectory(target);
        foreach (var entry in Directory.EnumerateFileSystemEntries(source))
            Copy(entry, Path.Combine(target, Path.GetFileName(entry)));
    }
}
