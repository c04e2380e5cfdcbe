using GameClient;

namespace Tests;

/// <summary>The base for tests that need the client with all its modules, settings and tables.</summary>
public abstract class ClientTest : GameTest
{
    readonly string data = Directory.CreateTempSubdirectory("client").FullName;

    protected ClientTest()
    {
        App.ContentFolder = BuiltContent.Folder;
        App.DataFolder = data;
        CacheFile.RootDir = null!; // It still points to the previous test's folder.
        Template.AddClasses(typeof(Client).Assembly);
        PerAccountAttribute.Remember();
        Client.StartsByItself = false;
        GameUI.NoticeTip.TipDatas.Clear();
        Client = NewRoot().Get<Client>()!;
        Client.Analytics.Active = false;
    }

    protected Client Client { get; }

    /// <summary>Starts the local server on the test's data folder and clock, and introduces the client to it.</summary>
    protected static Server.LocalServer StartServer()
    {
        var server = Server.LocalServer.Start(App.DataFolder, BuiltContent.Folder, clock: App.Clock);
        Hosts.Introduce(server.Address, server.Pass);
        return server;
    }

    protected static SceneObject NewRoot() => Resources.Load<SceneObject>("scenes/Start")!.Clone();

    public override void Dispose()
    {
        base.Dispose();
        PerAccountAttribute.Restore(); // The next test may begin with another account.
        App.ContentFolder = App.DataFolder = "";
        ModConfig.Adjust = null;
        Directory.Delete(data, recursive: true);
    }
}
