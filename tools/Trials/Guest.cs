using Desktop;
using GameClient;
using GameUI;

namespace Trials;

/// <summary>Starts the game without a window, as a player who taps 游客登录 when it does not sign in by itself.</summary>
static class Guest
{
    public const string Tapped = "tapped";

    /// <summary>Writes whether he had to tap, and the id of the account that is signed in.</summary>
    /// <param name="content">The content of the build that plays.</param>
    public static int Play(string folder, string content)
    {
        BuiltContent.Folder = content;
        Services.OpenFolders(folder);
        using var services = new Services();
        Scenes.Load("Start");
        Until(() => UI.Load.CurrentLoad == UIType.Load_Login || IsSignedIn);
        var quietFrames = 0;
        Until(() => IsSignedIn || (quietFrames = WebRequest.IsAnyUnderWay ? 0 : quietFrames + 1) > 100);
        if (!IsSignedIn)
        {
            Console.WriteLine(Tapped);
            Client.Login.QuickLogin();
            if (NoticeTip.TipDatas.Count > 0)
                Scenes.Find<NoticeTip>()!.OkButton();
        }
        Until(() => IsSignedIn);
        Console.WriteLine(Client.Login.Info.UserID);
        GameLoop.Reset();
        return 0;
    }

    static bool IsSignedIn => Client.Network.NowServer is not null;

    /// <summary>Plays on for at least some frames, so that what has begun shows.</summary>
    static void Until(Func<bool> condition)
    {
        const int fewest = 30;
        for (var frame = 0; frame < fewest || !condition(); frame++)
        {
            GameLoop.RunFrame(1 / 60f);
            Thread.Sleep(1);
        }
    }
}
