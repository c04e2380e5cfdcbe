/*
 * Starts the game: it reads the options, opens the window and the folders, locks the data folder,
 * starts the services and runs the window until it closes. The order matters, since failures with
 * the folders are shown in the window and the server needs the locked folder. The exit code is 0
 * after a normal run or the help, 1 when the start fails and 2 for bad arguments.
 */
using System.Text;
using System.Text.RegularExpressions;
using GameClient;

namespace Desktop;

static class Program
{
    const string Title = "晓钟录", Name = "DawnBell";

    static int Main(string[] arguments)
    {
        // Comes before the first output, so that the help and the errors reach the terminal too.
        OnWindows.UseTerminal();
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
        App.Television = options.Television;
        IDisposable? folderLock;
        try
        {
            Window.Open(Title, name: Name, icon: typeof(Program).Assembly.GetManifestResourceStream("Icon"));
            Services.OpenFolders(options.Data ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), Name));
            folderLock = DataFolderLock.Take(App.DataFolder);
        }
        catch (InvalidOperationException e)
        {
            Console.Error.WriteLine(e.Message);
            Window.Say(e.Message, Title);
            return 1;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Missing content also arrives as an IOException, so the empty folder name decides
            // which advice the player gets.
            return Tell(e.Message, BuiltContent.Folder == ""
                ? "找不到游戏的文件夹 content。\n请先解压整个文件夹，再打开里面的游戏。"
                : $"游戏的文件无法读写，请检查磁盘和权限。\n{e.Message}");
        }

        // Declared before the services and therefore disposed after them: the server stops before
        // another program can take the folder.
        using var held = folderLock;
        if (held is null)
            return Tell(DataFolderLock.InUse, "游戏已经在运行了，请回到原来的窗口。", seconds: 4);

        using var services = new Services();
        try
        {
            Window.Backdrop = "menu-background-tv";
            if (options.Gallery)
                GameUI.Gallery.Open();
            else if (!Font.HasChinese)
                StartFailure.Show(Font.ChineseMissing, ("Play all the same", () => Scenes.Load("Start")));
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

    /// <summary>Says it in the window too, for a player who has no terminal.</summary>
    /// <param name="seconds">Then it ends by itself.</param>
    static int Tell(string reason, string playersReason, float? seconds = null)
    {
        Console.Error.WriteLine(reason);
        App.DataFolder = "";
        var failure = StartFailure.Show(playersReason);
        // Without a time the message stays until the player closes the window.
        if (seconds is { } time)
            failure.CallLater(App.Quit, time);
        Window.Run();
        Window.Close();
        return 1;
    }

    static void Show(LogLine line)
    {
        // Only levels above Info are printed, to the error stream.
        if (line.Level > LogLevel.Info)
            Console.Error.WriteLine($"{line.Level}: {line.Text}");
    }
}
