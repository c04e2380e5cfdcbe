/*
 * Plays the client against another server with nobody at the screen. Play points the settings at
 * that server, loads the first scene and adds a Hand, which presses its way through the pages at
 * intervals. Once in the game, the Hand prints a line that the starting process can wait for. A
 * line on standard input then ends the program, by way of the game loop.
 */
using Desktop;
using GameClient;
using GameUI;

namespace Trials;

/// <summary>Plays on another server until a line is read: then the player closes the game.</summary>
static class Visitor
{
    public const string InCity = "in the city", InWindow = "--window";

    /// <summary>How long a player looks at a page before going on, in seconds.</summary>
    const float Look = 2;

    /// <param name="inWindow">Pictures and texts are drawn, if there can be a window.</param>
    public static int Play(string folder, string server, bool inWindow)
    {
        Services.OpenFolders(folder);
        TestPlatform.Offer();
        ModConfig.Adjust = settings =>
        {
            settings["PackEncrypt"] = false;
            // The keys are copied into an array first, because the loop assigns to the same
            // object.
            var addresses = settings["Local"].AsObject()["URL"].AsObject();
            foreach (var service in addresses.Keys.ToArray())
                addresses[service] = addresses[service].AsString().Replace("{server}", server);
        };
        // ReadLine blocks, so it waits on a thread of its own, and quitting is posted to the game
        // loop instead of being called from here. The end of the input counts as a line too.
        Task.Run(() =>
        {
            Console.ReadLine();
            GameLoop.Post(App.Quit);
        });
        if (inWindow && Window.WhyNot() is null)
            Window.Open("");
        Scenes.Load("Start");
        // The Hand must outlive changes of scene, as it has to press on from the start page into
        // the game.
        GameLoop.Post(() => new SceneObject("Player") { SurvivesScenes = true }.Add<Hand>());
        if (Window.IsOpen)
            Window.Run();
        while (!App.QuitAsked)
        {
            // Each frame is told that 1/60 s has passed while the pause is only 1 ms, so game time
            // can run ahead of the clock.
            GameLoop.RunFrame(1 / 60f);
            Thread.Sleep(1);
        }
        return 0;
    }

    /// <summary>Presses what leads into the game.</summary>
    sealed class Hand : Component
    {
        protected internal override void OnStarted() => CallLater(Press, Look, Look);

        /// <summary>
        /// Does one thing at a call. Notices come first, whatever page is below them, and nothing
        /// else is pressed while the loading bar shows.
        /// </summary>
        void Press()
        {
            if (NoticeTip.TipDatas.Count > 0)
                Scenes.Find<NoticeTip>()?.OkButton();
            else if (Client.IsInited && !LoadingBar.IsShowing)
            {
                Console.WriteLine(InCity);
                Object.Active = false;
            }
            else if (UI.Ins && !Client.IsInited && !LoadingBar.IsShowing)
                GoOn(UI.Load.CurrentLoad);
        }

        /// <summary>
        /// A page that is not listed is left alone, and the next call looks again.
        /// </summary>
        static void GoOn(UIType page)
        {
            if (page == UIType.Load_Login)
                Client.Login.Login("grown", "any");
            else if (page == UIType.Load_UserAgreement)
                Scenes.Find<UserAgreement>()!.Agree();
            else if (page == UIType.Load_GameNotice)
                Scenes.Find<GameNotice>()!.ShowEnterServer();
            else if (page == UIType.Load_EnterServer)
                EnterServer.DoEnter();
        }
    }
}
