namespace GameUI;

/// <summary>A hero from head to foot who breathes, blinks, and whose hair and sleeves sway.</summary>
public sealed class HeroFigure : Widget
{
    const int Columns = 8, Rows = 10;

    /// <summary>Where the closed eyes and the laughing face lie on the figure, in its own pixels from the lower left corner.</summary>
    static readonly Rect Eyes = new(250, 550, 250, 130), Face = new(250, 500, 250, 180);

    Sprite? figure, face;
    string hero = "", found = "";
    float clock, blinkIn = 2;

    /// <summary>The hero's id or the name of a look.</summary>
    public string Hero
    {
        get => hero;
        set
        {
            hero = value;
            MarkChanged();
        }
    }

    /// <summary>Whether the hero laughs instead of blinking, as winners do.</summary>
    public bool Laughs { get; set; }

    protected override void OnEnabled() => clock = RandomStream.Looks.Range(0f, 10);

    protected override void OnFrame()
    {
        clock += Time.RealDelta;
        blinkIn -= Time.RealDelta;
        if (blinkIn < -.09f)
            blinkIn = RandomStream.Looks.Range(2.5f, 5);
        MarkChanged();
    }

    protected override Texture? PageTexture(int page)
    {
        var sprite = page == 0 ? figure : face;
        return sprite ? sprite.Texture : null;
    }

    protected override void Fill(WidgetMesh mesh)
    {
        if (found != hero)
        {
            found = hero;
            figure = Sprite.Find($"doll-{hero}");
            face = Sprite.Find($"{(Laughs ? "laugh" : "blink")}-{hero}");
        }
        if (!figure)
            return;
        Fill(mesh, figure, new(0, 0, figure.Size.X, figure.Size.Y), 0, Columns, Rows);
        if (face && (Laughs || blinkIn < 0))
            Fill(mesh, face, Laughs ? Face : Eyes, 1, 2, 1);
    }

    void Fill(WidgetMesh mesh, Sprite sprite, Rect part, int page, int columns, int rows)
    {
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
            {
                var (left, right) = ((float)column / columns, (column + 1f) / columns);
                var (low, high) = ((float)row / rows, (row + 1f) / rows);
                var (a, b, c, d) = (Corner(left, low), Corner(left, high), Corner(right, high), Corner(right, low));
                mesh.AddQuad(a, b, c, d);
            }

        Vertex Corner(float x, float y) => new()
        {
            Position = Bent(part.X + x * part.Width, part.Y + y * part.Height),
            UV = new(sprite.UV.X + x * sprite.UV.Width, sprite.UV.Y + y * sprite.UV.Height),
            Color = Color,
            Page = page,
        };
    }

    /// <summary>The feet stand still; the chest rises, and what hangs far from the middle swings a little behind.</summary>
    Vector3 Bent(float x, float y)
    {
        var (width, height) = (figure!.Size.X, figure.Size.Y);
        var up = y / height;
        var far = MathF.Abs(x / width - .5f) * 2;
        var breath = MathF.Sin(clock * MathF.Tau / 2.4f);
        x += MathF.Sin(clock * MathF.Tau / 3.7f - far * 1.5f) * far * far * 14;
        y += breath * .006f * height * up;
        var area = Rect.Area;
        return new(area.X + x / width * area.Width, area.Y + y / height * area.Height, 0);
    }
}
