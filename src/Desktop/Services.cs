using GameClient;
using Server;

namespace Desktop;

/// <summary>Starts the local server and puts this run's values into the settings, with its address for "{server}".</summary>
sealed class Services : IDisposable
{
    const string Open = "{server}";

    /// <summary>The server starts while the first scene loads, because nearly all settings need it.</summary>
    Task<LocalServer> server;
    readonly int? seed;

    /// <param name="seed">Fixes the server's chance.</param>
    public Services(int? seed = null)
    {
        this.seed = seed;
        server = Start();
        TestPlatform.Offer();
        ModConfig.Adjust = settings =>
        {
            settings["TVMode"] = App.Television;
            var addresses = settings[settings["Environment"].AsString()].AsObject()["URL"].AsObject();
            foreach (var service in addresses.Keys.ToArray())
                if (addresses[service].AsString() is var address && address.Contains(Open))
                    addresses[service] = address.Replace(Open, ServerAddress());
        };
    }

    /// <summary>Finds the game's content and makes the folder for its data, which only this user can read.</summary>
    /// <exception cref="IOException">There is no content, or the folder can't be made.</exception>
    public static void OpenFolders(string data)
    {
        App.ContentFolder = BuiltContent.Folder;
        if (App.ContentFolder == "")
            throw new IOException("The game's content is missing: build the program again, or put the folder \"content\" beside it.");
        App.DataFolder = (OperatingSystem.IsWindows()
            ? Directory.CreateDirectory(data)
            : Directory.CreateDirectory(data, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute)).FullName;
        Template.AddClasses(typeof(BuiltContent).Assembly);
    }

    public LocalServer Server => server.GetAwaiter().GetResult();

    Task<LocalServer> Start(Action? prepare = null) => Task.Run(() =>
    {
        prepare?.Invoke();
        return LocalServer.Start(App.DataFolder, App.ContentFolder, clock: App.Clock, seed: seed);
    });

    string ServerAddress()
    {
        try
        {
            Hosts.Introduce(Server.Address, Server.Pass);
            return Server.Address;
        }
        catch (DamagedSaveException e) when (e.HasCopy)
        {
            throw new StartException(e.IsOlder
                ? $"这份存档比游戏留的副本旧：\n{e.File}\n用副本可以接着最新的进度玩，旧存档会改名保留。\n想玩旧的，请退出并移走其他“Server.”开头的文件。"
                : $"存档损坏或丢失了：\n{e.File}\n别担心，游戏留了一份完好的副本，可以接着玩。\n损坏的文件会改名保留。", e)
            {
                Remedy = ("用副本继续", () => server = Start(() => LocalServer.TakeCopy(App.DataFolder))),
            };
        }
        catch (DamagedSaveException e)
        {
            throw new StartException($"存档已损坏，无法读取。文件没有被改动：\n{e.File}\n请用备份替换它，或移走所有以“Server.”开头的文件，重新开始。", e);
        }
        catch (Exception e)
        {
            throw new StartException($"本机服务器无法启动。\n{(Disk.IsFull(e) ? Disk.Full : e.Message)}", e)
            {
                Remedy = ("重试", () => server = Start()),
            };
        }
    }

    public void Dispose()
    {
        ModConfig.Adjust = null;
        if (server.IsCompletedSuccessfully)
            server.Result.Dispose();
    }
}
