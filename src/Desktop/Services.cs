using GameClient;
using Server;

namespace Desktop;

/// <summary>Starts the local server and puts this run's values into the settings, with its address for "{server}".</summary>
sealed class Services : IDisposable
{
    const string Open = "{server}";

    /// <summary>The server starts while the first scene loads, because nearly all settings need it.</summary>
    readonly Task<LocalServer> server;

    /// <param name="seed">Fixes the server's chance.</param>
    public Services(int? seed = null)
    {
        server = Task.Run(() => LocalServer.Start(App.DataFolder, App.ContentFolder, clock: App.Clock, seed: seed));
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

    /// <summary>Finds the game's content and makes the folder for its data.</summary>
    /// <exception cref="IOException">There is no content, or the folder can't be made.</exception>
    public static void OpenFolders(string data)
    {
        App.ContentFolder = BuiltContent.Folder;
        if (App.ContentFolder == "")
            throw new IOException("The game's content is missing: build the program again, or put the folder \"content\" beside it.");
        App.DataFolder = Directory.CreateDirectory(data).FullName;
        Template.AddClasses(typeof(BuiltContent).Assembly);
    }

    public LocalServer Server => server.GetAwaiter().GetResult();

    string ServerAddress()
    {
        try
        {
            return Server.Address;
        }
        catch (DamagedSaveException e)
        {
            throw new StartException($"存档已损坏，无法读取。文件没有被改动：\n{e.File}\n请用备份替换它，或把它移走后重新开始。", e);
        }
        catch (Exception e)
        {
            throw new StartException($"本机服务器无法启动。\n{e.Message}", e);
        }
    }

    public void Dispose()
    {
        ModConfig.Adjust = null;
        if (server.IsCompletedSuccessfully)
            server.Result.Dispose();
    }
}
