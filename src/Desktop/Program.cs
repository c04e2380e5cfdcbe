using System.Text;
using System.Text.RegularExpressions;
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

        Log.Written += Show;
        if (options.Events is { } file)
            AnalyticsMgr.Reported += (what, values) => File.AppendAllText(file, Regex.Unescape($"{DateTime.Now:s} {what} {values}\n"));
        try
        {
            Services.OpenFolders(options.Data ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "DawnBell"));
            App.Television = options.Television;
            Window.Open("晓钟录");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidOperationException)
        {
            Console.Error.WriteLine(e.Message);
            return 1;
        }

        using var folderLock = DataFolderLock.Take(App.DataFolder);
        if (folderLock is null)
            return TellFolderInUse();

        using var services = new Services();
        try
        {
            if (options.Gallery)
                GameUI.Gallery.Open();
            else
                Scenes.Load("Start");
            Window.Run();
            return 0;
        }
        finally
        {
            Window.Close();
        }
    }

    /// <summary>Says so in the window too, for a player who has no terminal, and ends after a few seconds.</summary>
    static int TellFolderInUse()
    {
        Console.Error.WriteLine(DataFolderLock.InUse);
        App.DataFolder = "";
        StartFailure.Show("游戏已经在运行了，请回到原来的窗口。").CallLater(App.Quit, 4);
        Window.Run();
        Window.Close();
        return 1;
    }

    static void Show(LogLine line)
    {
        if (line.Level > LogLevel.Info)
            Console.Error.WriteLine($"{line.Level}: {line.Text}");
    }
}
