using Tour;
using GameUI;

namespace Benchmarks;

/// <summary>
/// Notes how long the game's thread works when a screen opens for the first time: the longest of its first frames, with loading,
/// layout, glyphs and textures. The start of the program and what opens behind the loading page are left out.
/// </summary>
sealed class Openings
{
    const int WatchedFrames = 24, FramesPerDrawing = 8;

    /// <summary>A session that nobody watches is still drawn this often, so that it holds the textures and meshes of a real one.</summary>
    const int FramesPerIdleDrawing = 600;

    readonly HashSet<Type> known = [];
    string? watched;
    int frames;

    /// <summary>Milliseconds by the name of the screen's class.</summary>
    public Dictionary<string, double> Times { get; } = [];

    public void Run(Action work)
    {
        var wasLoading = UI.Ins && LoadingBar.IsShowing;
        var before = ProcessorTime.OfThread;
        work();
        var time = ProcessorTime.OfThread - before;

        frames++;
        var isLoading = wasLoading || UI.Ins && LoadingBar.IsShowing;
        var hasStarted = known.Contains(typeof(LoginUI));
        if (Guide.OpenScreens().Select(screen => screen.GetType()).Where(known.Add).ToList() is [var opened, ..] && hasStarted)
        {
            watched = opened.Name;
            frames = 0;
        }
        if (frames > WatchedFrames || isLoading)
            watched = null;
        if (frames % (watched is null && hasStarted ? FramesPerIdleDrawing : FramesPerDrawing) == 0)
            time += Draw();
        if (watched is not null)
            Times[watched] = Math.Max(time, Times.GetValueOrDefault(watched));
    }

    static double Draw()
    {
        var before = ProcessorTime.OfThread;
        Window.DrawPicture();
        var time = ProcessorTime.OfThread - before;
        Drawing.Finish();
        return time;
    }
}
