/*
 * Draws small scenes in a hidden window and checks the colours of single pixels in the saved
 * picture. The test class opens the window in its constructor and closes it in Dispose, so each
 * test has its own, and a machine that can't open one skips them. Most tests call MakeCamera, add
 * squares or a figure, and hand world positions to Pixels, which runs a frame, saves the picture
 * and reads it back. The blue background of MakeCamera shows wherever nothing was drawn. Some
 * tests draw into a RenderTexture instead and save that.
 */
using SkiaSharp;

namespace Tests;

/// <summary>
/// Tests of one collection don't run at the same time, which keeps them from sharing the static
/// Window.
/// </summary>
[Collection("window")]
public class WindowTests : GameTest
{
    readonly string file = Path.GetTempFileName();

    public WindowTests()
    {
        // This must come before Open, which can't work where WhyNot gives a reason.
        Assert.SkipWhen(Window.WhyNot() != null, Window.WhyNot() ?? "");
        Window.Open("Test", hidden: true);
    }

    public override void Dispose()
    {
        Window.Close();
        File.Delete(file);
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    static Camera MakeCamera()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Orthographic = true;
        camera.Size = 96;
        camera.ClearColor = new Color(0, 0, 1);
        camera.Place.Position = new Vector3(0, 0, -10);
        return camera;
    }

    static PotSprite MakeSquare(Vector3 at, Color color, int order = 0)
    {
        var square = new SceneObject("Square").Add<PotSprite>();
        (square.Color, square.SortingOrder) = (color, order);
        square.Place.Position = at;
        square.Place.LocalScale = new Vector3(20, 20, 1);
        return square;
    }

    /// <summary>Returns the colours of the saved picture at these world positions.</summary>
    SKColor[] Pixels(params Vector3[] places)
    {
        // The frame runs first so that changes made since the last one are in the picture.
        Frames();
        Window.SavePicture(file);
        using var picture = SKBitmap.Decode(file);
        Assert.Equal((App.Width, App.Height), (picture.Width, picture.Height));
        // Screen points count from the bottom and bitmap rows from the top, so Y is turned over:
        // 960 becomes row 959 of 1920. The first camera converts the places, so it has to be the
        // one that draws to the window.
        return [.. places.Select(place => Camera.All[0].WorldToScreen(place)).Select(point => picture.GetPixel((int)point.X, App.Height - 1 - (int)point.Y))];
    }

    /// <summary>The mouse counts points, of which a Retina window has half as many as pixels.</summary>
    [Theory]
    [InlineData(1, 270, 480)]
    [InlineData(2, 135, 240)]
    public void A_click_lands_where_it_is_seen(float density, float x, float y) =>
        Assert.Equal(new Vector2(270, 1440), Window.ToDesign(new(x, y), density));

    [Fact]
    public void Squares_lie_where_the_world_has_them_in_their_order()
    {
        MakeCamera();
        MakeSquare(new Vector3(-30, 50), Color.Red, order: 1);
        MakeSquare(new Vector3(-20, 50), Color.Green);
        MakeSquare(new Vector3(30, -50), Color.White.WithAlpha(.5f));

        // At -22 the red and green squares overlap, and red wins by its order although it was made
        // first. At -18 there is only green. Half-transparent white over blue gives 128, 128, 255.
        Assert.Equal(
            [new SKColor(255, 0, 0), new SKColor(0, 255, 0), new SKColor(0, 0, 255), new SKColor(128, 128, 255)],
            Pixels(new Vector3(-22, 50), new Vector3(-18, 50), new Vector3(-30, -50), new Vector3(30, -50)));
    }

    sealed class BrokenEffect : ImageEffect
    {
        protected internal override void Apply(RenderTexture source, RenderTexture? target) => throw new("broken effect");
    }

    [Fact]
    public void A_mistake_in_one_call_leaves_the_picture_as_it_is()
    {
        var camera = MakeCamera();
        camera.Object.Add<BrokenEffect>();
        camera.Drawing += _ => throw new("broken handler");
        var seen = 0;
        camera.Drawn += _ => seen++;
        // The assertion throws inside the handler as soon as the square becomes visible, so it
        // acts as a third broken call.
        MakeSquare(Vector3.Zero, Color.Red).VisibleChanged += isVisible => Assert.False(isVisible, "broken renderer");

        Assert.Equal([new SKColor(255, 0, 0)], Pixels(Vector3.Zero));
        Assert.Equal(1, seen);
        // TakeError hands out one error at a time, so this also checks their order: visibility
        // first, then the Drawing handler, then the effect.
        foreach (var mistake in (string[])["broken renderer", "broken handler", "broken effect"])
            Assert.Contains(mistake, TakeError());
    }

    [Fact]
    public void A_window_of_another_shape_is_filled_beside_the_game()
    {
        var window = new RenderTexture(300, 100);
        var all = Target.Of(window);
        // The game's part reaches from x 120 to 180 of 300. The pixel at 150 must therefore stay
        // black, while those at 50 and 250 are painted.
        Surround.Draw(all, all.Part(new(.4f, 0, .2f, 1)), Sprite.Of(Batch.White));
        window.Save(file);
        using var picture = SKBitmap.Decode(file);
        Assert.Equal([false, true, false], new[] { 50, 150, 250 }.Select(x => picture.GetPixel(x, 50) == SKColors.Black));
    }

    [Fact]
    public void The_grey_look_keeps_brightness()
    {
        MakeCamera();
        var square = MakeSquare(Vector3.Zero, Color.Green);
        square.SharedMaterials = [Material.Grey];

        // A plain average of the channels would give 85. The grey is brighter because green counts
        // for more than a third.
        Assert.Equal([new SKColor(150, 150, 150)], Pixels(Vector3.Zero));
    }

    sealed class Painted : Renderer
    {
        internal override void DrawItself(Camera camera, in Matrix viewProjection, in Target target)
        {
            // In OpenGL a clear ignores the viewport but is cut by the scissor rectangle, so it
            // shows whether a clip is still in force.
            Driver.Gl.ClearColor(1, 1, 1, 1);
            Driver.Gl.Clear(Silk.NET.OpenGL.ClearBufferMask.ColorBufferBit);
        }
    }

    [Fact]
    public void What_a_list_cuts_off_does_not_cut_the_figure_before_it()
    {
        var picture = new RenderTexture(100, 100);
        var batch = new Batch();
        batch.Begin(null);
        Vertex[] list = [new() { Position = new(-1, -1) }, new() { Position = new(0, 1) }, new() { Position = new(1, -1) }];
        // The clip leaves only pixels 25 to 30 in each direction. If it stayed on for the next
        // renderer, the white clear would not reach the pixel at (90, 50), which the triangle
        // doesn't cover either.
        batch.Add(list, Matrix.Identity, 1, null, null, clip: new Rect(-.5f, -.5f, .1f, .1f));
        batch.Add(new SceneObject("Figure").Add<Painted>());
        Target.Of(picture).Clear(ClearMode.Color, Color.Black);
        batch.Draw(Matrix.Identity, Target.Of(picture));
        picture.Save(file);
        using var saved = SKBitmap.Decode(file);
        Assert.Equal(SKColors.White, saved.GetPixel(90, 50));
    }

    [Fact]
    public void Cameras_draw_into_textures()
    {
        var screen = MakeCamera();
        // The masks keep the cameras apart: this one sees only layer 1, the inner one only layer
        // 0. Otherwise the inner camera would also draw the square that shows its own texture.
        screen.Mask = 1 << 1;
        var inner = MakeCamera();
        inner.Target = new RenderTexture(64, 64);
        inner.Mask = 1;
        MakeSquare(Vector3.Up * 40, Color.Red);

        var shown = MakeSquare(Vector3.Zero, Color.White);
        shown.Object.Layer = 1;
        shown.Sprite = new Sprite { Texture = inner.Target, UV = new Rect(0, 0, 1, 1), Size = new Vector2(10, 10) };

        // The upper half of the small picture holds the red square, the lower one only the background.
        Assert.Equal([new SKColor(255, 0, 0), new SKColor(0, 0, 255)], Pixels(new Vector3(0, 4), new Vector3(0, -4)));
    }

    [Fact]
    public void Meshes_of_one_frame_are_gone_in_the_next()
    {
        MakeCamera();
        var mesh = new Mesh();
        mesh.Points.AddRange([new Vector3(-9, -9), new Vector3(0, 9), new Vector3(9, -9)]);
        mesh.Triangles.AddRange([0, 1, 2]);
        mesh.Changed();
        Frames();
        mesh.DrawOnce(new Material(Shader.Find("UI/Default")!) { Color = Color.Red });
        // Pixels can't be used here, as it runs a frame first and the mesh would be gone. Saving
        // draws what was added since the last frame.
        Window.SavePicture(file);

        using (var picture = SKBitmap.Decode(file))
            Assert.Equal(new SKColor(255, 0, 0), picture.GetPixel(540, 960));
        Assert.Equal([new SKColor(0, 0, 255)], Pixels(Vector3.Zero));
    }

    /// <summary>Makes a figure that holds a green hammer before its face.</summary>
    static Figure MakeSmith()
    {
        // The figure's models come from this folder. It is static, so a test that calls this sets
        // it back to empty at its end.
        App.ContentFolder = GameClient.BuiltContent.Folder;
        MakeCamera();
        var figure = new SceneObject("Figure").Add<Figure>();
        figure.Look = Engine.Look.Parse("test fit=robe c=ff0000 wp=hammer/00ff00/00ff00/00ff00");
        figure.Place.Position = new(0, 0, 100);
        figure.Place.LocalScale = new(60, 60, 60);
        figure.Place.Angles = new(0, 180, 0);
        figure.Pose.Angles[Skeleton.Figure.Find("wpR")] = new(-90, 0, 0);
        // The pose takes effect only through Apply, so this follows the change of the angles.
        figure.Apply();
        return figure;
    }

    /// <summary>
    /// At this place in the world the green hammer covers the red face, so the colour tells which
    /// of the two is in front.
    /// </summary>
    static readonly Vector3 hammer = new(-15, 57);

    [Fact]
    public void Fighters_hold_nothing_before_their_faces()
    {
        var figure = MakeSmith();
        var size = figure.Place.LocalScale.X;
        (figure.FacesViewer, figure.Place.LocalScale) = (true, new(1, 1, 1)); // As large as he is here, he would be a giant, whose face his hair may cover.
        // The view shrinks by the same 60 as the figure, from 96 to 1.6, so hammer / size still
        // names the same pixel.
        Camera.All[0].Size /= size;

        Assert.True(Pixels(hammer / size)[0].Red > 150);
        App.ContentFolder = "";
    }

    [Fact]
    public void Figures_can_fade_and_lose_their_weapon()
    {
        var figure = MakeSmith();
        var weapon = new SceneObject("Weapon", figure.Place).Add<FigurePart>();
        var skirt = new Vector3(10, 20);

        var pixels = Pixels(skirt, hammer);
        // Little blue rules out the background, whose blue is 255.
        Assert.True(pixels[0].Red > 150 && pixels[0].Blue < 100, $"{pixels[0]}");
        Assert.True(pixels[1].Green > 150 && pixels[1].Blue < 100, $"{pixels[1]}");

        weapon.Active = false;
        Assert.True(Pixels(hammer)[0].Red > 150); // This is the face behind the hammer.

        figure.Material.Set("_AlphaValue", 0f);
        Assert.Equal(new SKColor(0, 0, 255), Pixels(skirt)[0]);
        App.ContentFolder = "";
    }

    [Fact]
    public void All_shaders_compile()
    {
        // Takes resources such as "Shaders/UI/Default-Grey.glsl", with exactly two slashes, and
        // cuts them to the name that Find expects, "UI/Default-Grey". The file names listed here
        // are left out and not compiled by themselves.
        var names = typeof(Shader).Assembly.GetManifestResourceNames()
            .Where(name => name.StartsWith("Shaders/") && name.Count(letter => letter == '/') == 2 && Path.GetFileNameWithoutExtension(name) is not ("Vertex" or "Start" or "Shading" or "Surface" or "Rage" or "Painted"))
            .Select(name => name["Shaders/".Length..^".glsl".Length]).ToArray();

        // Assert.All passes on an empty list, so this makes sure that the search found something.
        Assert.Contains("UI/Default-Grey", names);
        Assert.All(names, name => Assert.True(Shader.Find(name)!.IsSupported, name));
    }

    sealed class Negative : ImageEffect
    {
        readonly Material material = new(Shader.Find("Screen/Negative")!);

        protected internal override void Apply(RenderTexture source, RenderTexture? target) => Blit.Draw(source, target, material);
    }

    [Fact]
    public void Effects_work_in_a_row()
    {
        var camera = MakeCamera();
        camera.Object.Add<Negative>();
        Assert.Equal([new SKColor(255, 255, 0)], Pixels(Vector3.Zero));

        var second = camera.Object.Add<Negative>();
        // Negating twice restores the blue, which works only if the second effect gets the result
        // of the first as its source.
        Assert.Equal([new SKColor(0, 0, 255)], Pixels(Vector3.Zero));

        second.Active = false;
        Assert.Equal([new SKColor(255, 255, 0)], Pixels(Vector3.Zero));
    }
}
