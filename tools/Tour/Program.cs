/*
 * Plays one walk in this process, or hands over to Runner.RunAll, which starts this program again
 * for each walk and layout. A portrait request is served before either. For one walk, Main fixes
 * clock and chance, opens and locks a data folder, and lets Guide play. The exit code is 0 on
 * success, 1 on failure and 2 when the arguments don't parse.
 */
using System.Text;
using Desktop;
using GameClient;

namespace Tour;

static class Program
{
    internal static int Main(string[] arguments)
    {
        Console.OutputEncoding = Encoding.UTF8;
        if (arguments.Intersect(["--help", "-h"]).Any())
        {
            Console.WriteLine(TourOptions.Help);
            return 0;
        }
        if (TourOptions.Parse(arguments) is not { } options)
        {
            Console.Error.WriteLine(TourOptions.Help);
            return 2;
        }

        if (options.Portrait is { } look)
            return TakePortrait(look, options.Picture!);

        IFeature walk;
        IDisposable folderLock;
        try
        {
            if (options.OnlyWalk is null)
                return Runner.RunAll(options) ? 0 : 1;
            if (options.Unplayed)
                _ = new CalledMethods();
            walk = Runner.Prepare(options);
            Services.OpenFolders(options.Data ?? Directory.CreateTempSubdirectory("dawnbell").FullName);
            // A null lock becomes an IOException, so a folder in use ends with its message and
            // exit code 1.
            folderLock = DataFolderLock.Take(App.DataFolder) ?? throw new IOException(DataFolderLock.InUse);
            App.Television = options.Television;
            if (!options.NoPictures)
                Window.Open("晓钟录", hidden: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidOperationException)
        {
            Console.Error.WriteLine(e.Message);
            return 1;
        }

        var services = new Services(options.SeedOfChance);
        try
        {
            Scenes.Load("Start");
            // The cast holds because Runner.Prepare has set App.Clock to a FrameClock.
            return new Guide(options, services, (FrameClock)App.Clock, walk.GetType().Name).Run(walk) ? 0 : 1;
        }
        finally
        {
            Window.Close();
            services.Dispose();
            // Unplayed.Print reads this list in the parent process after the walks have ended.
            if (options.Unplayed)
                CalledMethods.Save(Runner.CallList(options.Folder!, walk.GetType().Name, options.Television));
            folderLock.Dispose(); // Windows deletes no folder with an open file.
            // A folder named in the options stays; only the temporary one goes.
            if (options.Data is null)
                Directory.Delete(App.DataFolder, recursive: true);
        }
    }

    static int TakePortrait(string look, string file)
    {
        // Services.OpenFolders does not run on this path, so the content folder is set here.
        App.ContentFolder = BuiltContent.Folder;
        try
        {
            Window.Open("晓钟录", hidden: true);
            Portrait.Take(look, file);
            return 0;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidOperationException)
        {
            Console.Error.WriteLine(e.Message);
            return 1;
        }
        finally
        {
            Window.Close();
        }
    }
}
