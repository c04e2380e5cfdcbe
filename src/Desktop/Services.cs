using System.Text.RegularExpressions;
using GameClient;
using Server;
using ZorvPlugin.Data.Json;

namespace Desktop;

/// <summary>Starts the local server and puts this run's values into the settings, with its address for "{server}".</summary>
sealed class Services : IDisposable
{
    const string Open = "{server}";

    /// <summary>The server starts while the first scene loads, because nearly all settings need it.</summary>
    readonly Task<LocalServer> server;

    public Services(Options options)
    {
        server = Task.Run(() => LocalServer.Start(App.DataFolder, App.ContentFolder, clock: App.Clock, seed: options.IsTour ? options.Seed ?? 1 : null));
        TestPlatform.Offer();
        if (options.Events is { } file)
            AnalyticsMgr.Reported += (what, values) => File.AppendAllText(file, Regex.Unescape($"{DateTime.Now:s} {what} {values}\n"));
        ModConfig.Adjust = settings =>
        {
            settings["TVMode"] = options.Television;
            var addresses = settings[settings["Environment"].AsString()].AsObject()["URL"].AsObject();
            foreach (var service in addresses.Keys.ToArray())
                if (addresses[service].AsString() is var address && address.Contains(Open))
                    addresses[service] = address.Replace(Open, ServerAddress());
        };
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
