/*
 * Gives each test a temporary folder as App.ContentFolder and makes the Sample classes known to
 * templates. Tests fill the folder with Write, which creates missing directories, before they load
 * from it.
 */
namespace Tests;

/// <summary>A test with a content folder of its own.</summary>
public abstract class ContentTest : GameTest
{
    protected string Folder { get; } = Directory.CreateTempSubdirectory().FullName;

    protected ContentTest()
    {
        Template.AddClasses(typeof(SampleBoard).Assembly);
        App.ContentFolder = Folder;
    }

    public override void Dispose()
    {
        // The loop is reset while the folder still exists. The settings after it are static and
        // would otherwise carry over into the next test.
        GameLoop.Reset();
        App.ContentFolder = "";
        App.Television = false;
        Directory.Delete(Folder, true);
        base.Dispose();
    }

    protected void Write(string path, string text)
    {
        var file = Path.Combine(Folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
