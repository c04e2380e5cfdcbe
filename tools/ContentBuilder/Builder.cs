/*
 * Compares each step with the stamp of its last run without errors and runs those that differ in
 * parallel. A step writes into a fresh folder of its own; if it reports no errors, its files are
 * moved into the output and its stamp is rewritten. A stamp has a hash of the inputs on its first
 * line, then one line per output with length, time and path. Changes are thus found by length,
 * time and path, not by reading contents.
 */
using System.Security.Cryptography;
using System.Text;

namespace ContentBuilder;

/// <summary>Runs the steps whose inputs, outputs or code have changed, and puts their files in place.</summary>
sealed class Builder(string content, string output)
{
    readonly string stamps = Path.Combine(output, ".stamps");

    /// <summary>Returns the names of the steps that ran.</summary>
    public IReadOnlyList<string> Run(IReadOnlyList<IBuildStep> steps, Report report)
    {
        Directory.CreateDirectory(stamps);
        using var alone = Lock(Path.Combine(stamps, "lock"));
        // ToArray settles the choice before a step runs. A lazy query would be evaluated again for
        // the returned names, when the new stamps already count as fresh.
        var due = steps.Where(step => !IsFresh(step)).ToArray();
        Parallel.ForEach(due, step => Run(step, report));
        return [.. due.Select(step => step.Name)];
    }

    void Run(IBuildStep step, Report report)
    {
        // Taken before the step reads them: a file saved meanwhile counts as changed next time.
        var sources = Describe(step);
        var folder = Path.Combine(stamps, step.Name + ".new");
        // A build that was broken off may have left files here, and the step is promised an empty
        // folder.
        if (Directory.Exists(folder))
            Directory.Delete(folder, true);
        Directory.CreateDirectory(folder);

        var own = new Report();
        step.Run(content, folder, own);
        // After errors the old stamp stays, so a step with changed inputs is still due next time.
        if (own.Errors.Count == 0)
        {
            var files = Files(folder).Select(file => Path.GetRelativePath(folder, file)).ToArray();
            // The old stamp names the earlier outputs, so this must come before the stamp is
            // rewritten.
            foreach (var vanished in LastFiles(step).Except(files).Select(file => Path.Combine(output, file)).Where(File.Exists))
                File.Delete(vanished);
            foreach (var file in files)
            {
                var target = Path.Combine(output, file);
                Directory.CreateDirectory(Path.GetDirectoryName(target)!);
                File.Move(Path.Combine(folder, file), target, true);
            }
            // Written after the moves, because it describes the files at their final place.
            File.WriteAllLines(Stamp(step), [sources, .. files.Select(file => Describe(output, file))]);
        }
        report.Add(own);
        Directory.Delete(folder, true);
    }

    bool IsFresh(IBuildStep step)
    {
        if (!File.Exists(Stamp(step)))
            return false;
        var lines = File.ReadAllLines(Stamp(step));
        return lines[0] == Describe(step) && lines.Skip(1).All(line => line == Describe(output, PathIn(line)));
    }

    IEnumerable<string> LastFiles(IBuildStep step) =>
        File.Exists(Stamp(step)) ? File.ReadLines(Stamp(step)).Skip(1).Select(PathIn) : [];

    string Stamp(IBuildStep step) => Path.Combine(stamps, step.Name);

    /// <summary>Returns a fingerprint of the step's input files and of its code, which is in the folder of its namespace.</summary>
    string Describe(IBuildStep step)
    {
        var code = $"../tools/{step.GetType().Namespace!.Replace('.', '/')}";
        // Sorted, since the file system may list files in any order and another order would change
        // the hash.
        var files = step.Inputs.Append(code).SelectMany(input => Files(Path.Combine(content, input))).Order(StringComparer.Ordinal);
        var text = string.Join('\n', files.Select(file => Describe(content, file)));
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
    }

    static string Describe(string folder, string path)
    {
        var file = new FileInfo(Path.Combine(folder, path));
        // The text for a missing file equals no recorded line, so a deleted output makes its step
        // due.
        return file.Exists ? $"{file.Length} {file.LastWriteTimeUtc.Ticks} {path}" : "";
    }

    /// <summary>
    /// The limit of 3 keeps spaces in the path: "120 6380 a b.txt" gives "a b.txt".
    /// </summary>
    static string PathIn(string line) => line.Split(' ', 3)[2];

    static IEnumerable<string> Files(string path) =>
        Directory.Exists(path) ? Directory.EnumerateFiles(path, "*", SearchOption.AllDirectories)
        : File.Exists(path) ? [path] : [];

    /// <summary>Waits until no other build writes into the same folder.</summary>
    static FileStream Lock(string file)
    {
        // Opening fails while another build has the file open; Run keeps it open until it returns.
        while (true)
        {
            try
            {
                return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException)
            {
                Thread.Sleep(50);
            }
        }
    }
}
