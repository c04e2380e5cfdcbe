using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The backdrop of a field. It scrolls as the camera turns and repeats after each quarter turn.</summary>
sealed class Sky : Renderer
{
    /// <summary>How much of the painting is shown at most, as a multiple of its height.</summary>
    const float Widest = 1.75f;

    /// <summary>
    /// The initial offset into the painting, and how often the painting repeats in a quarter turn. More often than once, the mountains would race past
    /// when the view turns.
    /// </summary>
    const float Left = .1465f, Panoramas = 1;

    static readonly Shader usual = Shader.Find("Fields/Sky")!;

    /// <summary>Draws the sky while it has its own colours, which is most of the time.</summary>
    static readonly Shader calm = usual.With(new(usual), "_Low", "_High", "_Glow");

    // The sky is drawn after the ground to avoid overdraw.
    readonly Material material = new(usual) { Queue = Material.AfterSolid - 1 };
    readonly Vector4[] world = [new(1, 0, 0, 0), new(0, 1, 0, 0), new(0, 0, 1, 0)];
    readonly Mesh square = new();
    RenderTexture? painting;
    int window;

    // While the hours pass, the picture that is shown lies between two paintings. All change by a small piece in each frame, since a whole one
    // would take too long. The next picture is shown when it is whole, or one would see where it meets the last one.
    const int Width = 1536, Height = 768, Piece = 64, Columns = Width / Piece, Pieces = Columns * (Height / Piece);
    readonly Material passing = new(Shader.Find("Fields/Paint/Passing")!);
    RenderTexture? from, to, coming;
    Material? next;
    int begun, painted, column;
    float share;
    double drawn;

    public Mood Mood { get; set; }
    public Hours? Hours { get; set; }

    /// <summary>Whether the land ends behind the court, so that a low view sees past it.</summary>
    public bool IsBeyondLand { get; set; }

    /// <summary>How much higher than usual it begins, as a share of the picture's height.</summary>
    public float Raised { get; set; }

    public Sky()
    {
        SharedMaterials = [material];
        square.Points.AddRange([new(-1, -1, 1), new(1, -1, 1), new(1, 1, 1), new(-1, 1, 1)]);
        square.Triangles.AddRange([0, 1, 2, 0, 2, 3]);
        square.Changed();
    }

    protected internal override void OnDestroyed()
    {
        foreach (var picture in new[] { painting, from, to, coming })
            if (picture)
                picture.Release();
    }

    internal override void Draw(Batch batch, Camera camera)
    {
        if (!painting || window != Window.Number)
            Paint();
        else if (Hours is not null)
            PassOn(Hours);
        batch.Add(this);
    }

    void Paint()
    {
        var mood = Hours?.Now ?? Mood;
        (painting, from) = (new(Width, Height, hasDepth: false), new(Width, Height, hasDepth: false));
        Blit.Draw(Batch.White, from, PaintOf(mood));
        PassFrom(mood, from, mood);
        passing.Set("_Share", 0);
        Blit.Draw(from, painting, passing);
        painting.Repeats = true;
        (material.MainTexture, window) = (painting, Window.Number);
        if (Hours is null)
        {
            from.Release();
            from = null;
            return;
        }
        (to, coming) = (new(Width, Height, hasDepth: false), new(Width, Height, hasDepth: false));
        coming.Repeats = true;
        Begin();
    }

    void PassFrom(Mood mood, RenderTexture next, Mood nextMood)
    {
        passing.MainTexture = from;
        passing.Set("_Next", next);
        passing.Set("_Orb", mood["orb"]);
        passing.Set("_NextOrb", nextMood["orb"]);
    }

    static Material PaintOf(Mood mood)
    {
        var paint = new Material(Shader.Find("Fields/Paint/Sky")!);
        mood.Paint(paint);
        return paint;
    }

    void Begin()
    {
        (begun, next, painted, column, share) = (Hours!.Number, PaintOf(Hours.Next), 0, 0, -1);
        PassFrom(Hours.Now, to!, Hours.Next);
        // The pieces have an alpha of their own, which what lay there before would shine through.
        Target.Of(to!).Clear(ClearMode.Color);
    }

    /// <summary>Paints the next sky while the present one rests, and then leads over to it.</summary>
    void PassOn(Hours hours)
    {
        if (begun != hours.Number)
        {
            (from, to) = (to, from);
            if (begun != hours.Number - 1 || painted < Pieces)
                Blit.Draw(Batch.White, from, PaintOf(hours.Now));
            Begin();
        }

        // When frames weren't drawn for a while, all that they have left is done at once.
        const double gap = .5;
        var isLate = Time.RealNow > drawn + gap;
        drawn = Time.RealNow;
        var due = (int)(hours.Rested * Pieces);
        if (due - painted > Columns)
        {
            Blit.Draw(Batch.White, to, next);
            painted = Pieces;
        }
        for (; painted < due; painted++)
            Blit.Draw(Batch.White, Target.Of(to!), next, PieceAt(painted % Columns, painted / Columns, 1));

        if (column == 0 || isLate)
        {
            if (share == hours.Share)
                return;
            (column, share) = (0, hours.Share);
            passing.Set("_Share", share);
        }
        if (isLate)
        {
            Blit.Draw(from!, painting, passing);
            return;
        }
        Blit.Draw(from!, Target.Of(coming!), passing, PieceAt(column, 0, Height / Piece));
        column = (column + 1) % Columns;
        if (column == 0)
            (material.MainTexture, painting, coming) = (coming!, coming, painting);
    }

    static Rect PieceAt(int column, int row, int rows) =>
        new((float)column / Columns, (float)row * Piece / Height, 1f / Columns, (float)rows * Piece / Height);

    internal override void DrawItself(Camera camera, in Matrix viewProjection, in Target target)
    {
        // The painting is twice as wide as high and begins where the land ends; a wide picture shows more land.
        var aspect = (float)target.Width / target.Height;
        var bottom = (aspect > 1 ? .4f : .6f) + Raised;
        var middle = Left + aspect / Shown(bottom) / 4;
        bottom = MathF.Min(bottom, IsBeyondLand ? Land.EndIn(camera, Place) : Land.HorizonIn(camera));
        var height = Shown(bottom);
        var forward = camera.Place.Forward;
        var turned = MathF.Atan2(forward.X, forward.Z) / MathF.Tau * 4 * Panoramas;
        material.Set("_View", new Vector4(aspect / height / 4, .5f / height, middle + turned, (.5f - bottom) / height));

        float Shown(float bottom) => MathF.Max(1 - bottom, aspect / Widest);

        var shader = material.GetVector("_Low").W == 0 && material.GetVector("_Glow").W == 0 ? calm : usual;
        shader.Use();
        Batch.Use(Depth.Tested);
        painting!.Use();
        material.Apply(shader);
        shader.SetMatrix(Matrix.Identity);
        shader.SetVectors("_World", world);
        // Land hides all below. Where the processor draws, it would look at each pixel there.
        const float margin = .15f; // A view from below sees the land end lower.
        var hidden = (int)(target.Height * (bottom - margin));
        Gl.Enable(EnableCap.ScissorTest);
        Gl.Scissor(target.X, target.Y + hidden, (uint)target.Width, (uint)(target.Height - hidden));
        Gl.Disable(EnableCap.Blend);
        square.Draw();
        Gl.Enable(EnableCap.Blend);
        Gl.Disable(EnableCap.ScissorTest);
    }
}
