using System.Text;
using Desktop.Tour;
using GameClient;

namespace Desktop;

static class Program
{
    static int Main(string[] arguments)
    {
        Console.OutputEncoding = Encoding.UTF8;
        if (Options.Parse(arguments) is not { } options)
        {
            Console.Error.WriteLine(Options.Help);
            return 2;
        }

        Log.Written += Show;
        try
        {
            App.ContentFolder = BuiltContent.Folder;
            if (App.ContentFolder == "")
                throw new IOException("The game's content is missing: build the program again, or put the folder \"content\" beside it.");
            App.DataFolder = DataFolder(options);
            App.Television = options.Television;
            if (Window.WhyNot() is { } reason)
                throw new InvalidOperationException(reason);
            Template.AddClasses(typeof(BuiltContent).Assembly);
            Window.Open("晓钟录", hidden: options.TakesPictures);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidOperationException)
        {
            Console.Error.WriteLine(e.Message);
            return 1;
        }

        using var services = new Services(options);
        try
        {
            if (options.Gallery)
                GameUI.Gallery.Open();
            else
                Scenes.Load("Start");
            if (options.TakesPictures)
                return Guide.Walk(options) ? 0 : 1;
            Window.Run();
            return 0;
        }
        finally
        {
            Window.Close();
        }
    }

    static void Show(LogLine line)
    {
        if (line.Level > LogLevel.Info)
            Console.Error.WriteLine($"{line.Level}: {line.Text}");
    }

    /// <summary>The player's own folder; pictures are taken with an empty one, so that many can be taken side by side.</summary>
    static string DataFolder(Options options)
    {
        var folder = options.Data ?? (options.TakesPictures
            ? Directory.CreateTempSubdirectory("dawnbell").FullName
            : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "DawnBell"));
        return Directory.CreateDirectory(folder).FullName;
    }
}
