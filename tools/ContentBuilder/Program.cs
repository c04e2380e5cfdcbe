/*
 * Builds the content below the root folder, which is the first argument or else the current
 * folder, into out/content. Main lets Builder run the steps that are due, then prints the errors
 * and the names of the steps that ran. The exit code is 1 after an error or without a content
 * folder, otherwise 0.
 */
using System.Diagnostics;
using ContentBuilder.Scripts;
using ContentBuilder.Settings;
using ContentBuilder.Sounds;
using ContentBuilder.Sprites;
using ContentBuilder.Tables;
using ContentBuilder.Templates;

namespace ContentBuilder;

static class Program
{
    static int Main(string[] arguments)
    {
        var root = Path.GetFullPath(arguments.Length > 0 ? arguments[0] : ".");
        var content = Path.Combine(root, "content");
        if (!Directory.Exists(content))
        {
            Console.Error.WriteLine($"There is no content folder in {root}.");
            return 1;
        }

        var clock = Stopwatch.StartNew();
        // Must precede the steps, because those for scripts and settings read the keys.
        Keys.Ensure(root);
        var report = new Report();
        var run = new Builder(content, Path.Combine(root, "out", "content")).Run(Steps(content), report);
        // Parallel steps add their errors in varying order; sorting keeps the output steady.
        foreach (var error in report.Errors.Order())
            Console.WriteLine(error);
        if (run.Count > 0)
            Console.WriteLine($"Content: {string.Join(", ", run)} in {clock.Elapsed.TotalSeconds:0.0} s");
        return report.Errors.Count > 0 ? 1 : 0;
    }

    static IBuildStep[] Steps(string content) =>
    [
        new ScriptStep(),
        new SettingsStep(),
        new SoundStep(),
        new SpriteStep(),
        new TableStep(),
        new CopyStep(content, except: ["README.md", ScriptStep.Folder, "settings.json", "sounds", "sprites", "tables"]),
    ];
}
