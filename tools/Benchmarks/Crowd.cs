/*
 * Builds a fixed scene for timing. The constructor aims the camera and places the figures in four
 * rows of four, Move advances their shared clock and poses them without drawing, and PlayFrame
 * adds the game loop, the ground shadows and the camera's picture. Callers can thus time posing
 * alone or a whole frame.
 */
namespace Benchmarks;

/// <summary>Sixteen attacking fighters round the origin, and a camera that draws them as large as half a design picture.</summary>
sealed class Crowd
{
    public const int Count = 16;
    const float Step = 1 / 60f;

    readonly Figure[] figures = new Figure[Count];
    readonly AnimationClip clip = AnimationClip.Find("attack")!;
    float time;

    public Crowd()
    {
        Camera.FieldOfView = 34;
        Camera.Far = 100;
        // The camera stands 21.4 units from the point (0, .2, .2). The factors .5736 and .8192 are
        // the sine and cosine of the 35 degrees below, so change them together.
        Camera.Place.Position = new Vector3(0, .2f + 21.4f * .5736f, .2f - 21.4f * .8192f);
        Camera.Place.Angles = new(35, 0, 0);
        Camera.Target = new RenderTexture(540, 960);
        for (var i = 0; i < Count; i++)
        {
            figures[i] = new SceneObject("Figure").Add<Figure>();
            figures[i].Look = Look.All.ElementAt(i);
            figures[i].FacesViewer = true;
            figures[i].Place.Position = new(i % 4 * 1.6f - 2.4f, 0, 2.2f - i / 4 * 1.6f);
            figures[i].Place.Angles = new(0, i % 2 == 0 ? 130 : 220, 0);
        }
    }

    public Camera Camera { get; } = new SceneObject("Camera") { Tag = "MainCamera" }.Add<Camera>();

    public void Move()
    {
        time += Step;
        foreach (var figure in figures)
        {
            figure.Pose.Sample(clip, time % clip.Length);
            figure.Apply(Step);
        }
    }

    public void PlayFrame()
    {
        Move();
        GameLoop.RunFrame(Step);
        GroundShadow.Draw();
        Camera.Draw();
    }
}
