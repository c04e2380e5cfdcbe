/*
 * Draws the stage once per screen effect, in a grid that fills the screen. When created, it calls
 * Open for each effect, which adds a camera for the next free cell, a name label and the effect
 * itself. Three effects run out, so they are kept in fields and OnFrame starts them again. The
 * cameras look at the layer that GalleryStage puts its objects on, so they have something to show
 * only while such a stage exists.
 */
using Game;

namespace GameUI;

/// <summary>Shows the stage through each screen effect, side by side.</summary>
public sealed class GalleryLenses : Component
{
    /// <summary>How far a wave comes while it is shown.</summary>
    static readonly Curve spreading = Curve.Linear(0, 0, 1, .6f);

    /// <summary>
    /// With a single key the curve holds 1 for the whole run, so the blur doesn't fade.
    /// </summary>
    static readonly Curve steady = new(new CurveKey(0, 1));

    /// <summary>The template of the names.</summary>
    public Text Label;

    readonly List<Camera> views = [];
    QarnRadialBlur blur = null!;
    QarnScreenExplore shock = null!;
    MFExplosionPostFX waves = null!;

    protected override void OnCreated()
    {
        Open<QarnLuminance>("褪色").saturation = 0;
        Open<QarnScreenColorMulti>("染色").color = new(.5f, .38f, .64f);
        Open<QarnScreenColorAdd>("增亮").color = new(.3f, .2f, 0);
        Open<QarnScreenColorNegative>("负片").Active = true;
        blur = Open<QarnRadialBlur>("冲刺");
        var ring = Open<QarnScreenExploreIn>("气环");
        ring.R = .3f;
        ring.P = .12f;
        ring.Q = .08f;
        shock = Open<QarnScreenExplore>("冲击");
        waves = Open<MFExplosionPostFX>("水波");
    }

    /// <summary>
    /// The count of views picks the cell, so the order of the calls is the order on the screen, row
    /// by row from the top. The grid has eight cells.
    /// </summary>
    T Open<T>(string name) where T : ImageEffect
    {
        var (columns, rows) = App.Television ? (4, 2) : (2, 4);
        var (x, y) = (views.Count % columns, views.Count / columns);
        var view = new SceneObject(name).Add<Camera>();
        // Viewports count from the bottom, rows from the top. The fifth view on a television has x
        // 0 and y 1, so its cell starts at 1 - 2/2 = 0, the lower left.
        view.Viewport = new((float)x / columns, 1 - (y + 1f) / rows, 1f / columns, 1f / rows);
        view.FieldOfView = 22;
        view.Near = 1;
        view.Far = 100;
        view.Depth = 999.5f;
        view.Mask = 1 << GalleryStage.Layer;
        view.Place.LocalAngles = new(35, 0, 0);
        // Forward depends on the angles, so they must be set before this.
        view.Place.Position = new Vector3(0, .6f, 0) - view.Place.Forward * 14;
        views.Add(view);

        var label = Label.Object.Clone(Place).Get<Text>()!;
        label.Value = name;
        var area = view.PixelArea;
        // Turns screen pixels into an offset from the screen's centre, 44 above the cell's lower
        // edge.
        label.Rect.AnchoredPosition = new(area.Center.X - App.Width / 2f, area.Y + 44 - App.Height / 2f);
        return view.Object.Add<T>();
    }

    /// <summary>Restarts the effects that have ended.</summary>
    protected override void OnFrame()
    {
        if (!blur.Active)
            blur.StartAnim(steady, 3, 3, null, new(.5f, .5f));
        // A shock that runs on another curve is replaced at once, not only one that has ended.
        if (!shock.Active || shock.curve != spreading)
            shock.Exp(spreading, new(.5f, .5f), 3, 1);
        if (!waves.Active)
            waves.EmitGrenadeExplosionWave(new(.5f, .5f), new(.3f, 20, 1.4f, .6f, 1, 0));
    }

    /// <summary>
    /// The cameras' objects are made without a parent, so they have to be destroyed here.
    /// </summary>
    protected override void OnDestroyed()
    {
        foreach (var view in views)
            view.Object.Destroy();
    }
}
