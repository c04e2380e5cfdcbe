/*
 * Renders each text file below the sounds folder to a .qoa file at the same relative path in the
 * output. The files run in parallel, each with its own Score and Synthesiser, and share the
 * report.
 */
namespace ContentBuilder.Sounds;

/// <summary>Renders the scores to sound files.</summary>
sealed class SoundStep : IBuildStep
{
    public string Name => "sounds";

    public IEnumerable<string> Inputs => ["sounds"];

    public void Run(string content, string output, Report report)
    {
        var folder = Path.Combine(content, "sounds");
        Parallel.ForEach(Directory.EnumerateFiles(folder, "*.txt", SearchOption.AllDirectories), file =>
        {
            try
            {
                var samples = Synthesiser.Play(Score.Read(file));
                var target = Path.Combine(output, Path.ChangeExtension(Path.GetRelativePath(folder, file), ".qoa"));
                Directory.CreateDirectory(Path.GetDirectoryName(target)!);
                File.WriteAllBytes(target, Qoa.Encode(samples, 2, Synthesiser.Rate));
            }
            catch (ScoreException wrong)
            {
                // An unreadable score costs its own sound file; the others are still rendered.
                report.Error(wrong.File, wrong.Line, wrong.Message);
            }
        });
    }
}
