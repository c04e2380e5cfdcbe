/*
 * Checks that the builder runs only the steps it must and keeps its output in line with the
 * content. Each test has its own temporary folder, with content written by Write and results read
 * back from "out" by Read. Build runs two steps, Upper for sounds and a CopyStep for everything
 * else, and returns the names of those that ran.
 */
using ContentBuilder;
using ContentBuilder.Templates;

namespace Tests;

public sealed class BuilderTests : IDisposable
{
    readonly string root = Directory.CreateTempSubdirectory("builder").FullName;

    public void Dispose() => Directory.Delete(root, true);

    [Fact]
    public void Only_steps_with_changes_run()
    {
        Write("UI/Board.xml", "1");
        Write("sounds/click.txt", "1");
        Assert.Equal(["upper", "templates"], Build());
        Assert.Equal([], Build());

        Write("sounds/click.txt", "22");
        Assert.Equal(["upper"], Build());

        // A missing output file must bring its step back although the content is unchanged.
        File.Delete(Path.Combine(root, "out", "UI/Board.xml"));
        Assert.Equal(["templates"], Build());
        Assert.Equal("1", Read("UI/Board.xml"));
    }

    [Fact]
    public void What_has_vanished_from_the_content_vanishes_from_the_output()
    {
        Write("UI/Board.xml", "1");
        Write("UI/Tip.xml", "1");
        Write("sounds/click.txt", "1");
        Build();
        File.Delete(Path.Combine(root, "content", "UI/Board.xml"));
        Build();

        Assert.Null(Read("UI/Board.xml"));
        Assert.Equal("1", Read("UI/Tip.xml"));
        Assert.Equal("1", Read("sounds/click.txt"));
    }

    [Fact]
    public void A_mistake_keeps_the_last_good_files_and_is_reported_again()
    {
        Write("sounds/click.txt", "good");
        Build();
        Write("sounds/click.txt", "bad");
        // The second round changes nothing, yet the step must run and report again; a failed run
        // may not count as done.
        for (var i = 0; i < 2; i++)
        {
            var report = new Report();
            Assert.Equal(["upper"], Build(report));
            Assert.Single(report.Errors);
            Assert.Equal("GOOD", Read("sounds/click.txt"));
        }
    }

    /// <summary>
    /// Makes a new Builder each time, so what is known of earlier runs must come from disk and not
    /// from the object.
    /// </summary>
    IReadOnlyList<string> Build(Report? report = null)
    {
        var content = Path.Combine(root, "content");
        return new Builder(content, Path.Combine(root, "out"))
            .Run([new Upper(), new CopyStep(content, except: ["sounds"])], report ?? new());
    }

    void Write(string path, string text)
    {
        path = Path.Combine(root, "content", path);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    /// <summary>
    /// Null stands for a missing file, which lets a test tell it from an empty one.
    /// </summary>
    string? Read(string path) =>
        File.Exists(Path.Combine(root, "out", path)) ? File.ReadAllText(Path.Combine(root, "out", path)) : null;

    /// <summary>
    /// A step that puts sound texts into capitals and reports the text "bad" as a mistake.
    /// </summary>
    sealed class Upper : IBuildStep
    {
        public string Name => "upper";
        public IEnumerable<string> Inputs => ["sounds"];

        public void Run(string content, string output, Report report)
        {
            Directory.CreateDirectory(Path.Combine(output, "sounds"));
            foreach (var file in Directory.GetFiles(Path.Combine(content, "sounds")))
            {
                var text = File.ReadAllText(file);
                if (text == "bad")
                    report.Error(file, 1, "bad");
                // Writes even after a mistake, so "BAD" does reach the output folder given here;
                // that "GOOD" survives is the builder's doing.
                File.WriteAllText(Path.Combine(output, "sounds", Path.GetFileName(file)), text.ToUpperInvariant());
            }
        }
    }
}
