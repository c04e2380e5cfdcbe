using System.Text;
using Desktop.Tour;
using GameClient;

namespace Desktop;

static class Program
{
    static int Main(string[] arguments)
    {
        OwnConsole.Close();
        Console.OutputEncoding = Encoding.UTF8;
        if (arguments is ["--help" or "-h"])
        {
            Console.WriteLine(Options.Help);
            return 0;
        }
        if (Options.Parse(arguments) is not { } options)
        {
            Console.Error.WriteLine(Options.Help);
            return 2;
        }

        IFeature? walk = null;
        try
        {
            if (!options.IsTour)
                Log.Written += Show;
            else if (options.OnlyWalk is null)
                return Runner.RunAll(options) ? 0 : 1;
            else
                walk = Runner.Prepare(options);
            App.ContentFolder = BuiltContent.Folder;
            if (App.ContentFolder == "")
                throw new IOException("The game's content is missing: build the program again, or put the folder \"content\" beside it.");
            App.DataFolder = DataFolder(options);
            App.Television = options.Television;
            Template.AddClasses(typeof(BuiltContent).Assembly);
            if (walk is null || !options.NoPictures)
                Window.Open("晓钟录", hidden: options.IsTour);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidOperationException)
        {
            Console.Error.WriteLine(e.Message);
            return 1;
        }

        using var folderLock = DataFolderLock.Take(App.DataFolder);
        if (folderLock is null)
            return TellFolderInUse(options);

        var services = new Services(options);
        try
        {
            if (options.Gallery)
                GameUI.Gallery.Open();
            else
                Scenes.Load("Start");
            if (walk is not null)
                return new Guide(options, services, (FrameClock)App.Clock, walk.GetType().Name).Run(walk) ? 0 : 1;
            Window.Run();
            return 0;
        }
        finally
        {
            Window.Close();
            services.Dispose();
            folderLock.Dispose(); // Windows deletes no folder with an open file.
            if (options is { IsTour: true, Data: null })
                Directory.Delete(App.DataFolder, recursive: true);
        }
    }

    /// <summary>Says so in the window too, for a player who has no terminal, and ends after a few seconds.</summary>
    static int TellFolderInUse(Options options)
    {
        Console.Error.WriteLine($"The game is already running with the data folder {App.DataFolder}. Close it, or name another folder with --data.");
        App.DataFolder = "";
        if (!options.IsTour)
        {
            StartFailure.Show("游戏已经在运行了，请回到原来的窗口。").CallLater(App.Quit, 4);
            Window.Run();
        }
        Window.Close();
        return 1;
    }

    static void Show(LogLine line)
    {
        if (line.Level > LogLevel.Info)
            Console.Error.WriteLine($"{line.Level}: {line.Text}");
    }

    /// <summary>The player's own folder; each walk of the tour gets an empty one.</summary>
    static string DataFolder(Options options)
    {
        var folder = options.Data ?? (options.IsTour
            ? Directory.CreateTempSubdirectory("dawnbell").FullName
            : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "DawnBell"));
        return Directory.CreateDirectory(folder).FullName;
    }
}
