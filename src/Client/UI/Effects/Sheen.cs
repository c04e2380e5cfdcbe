namespace GameUI;

/// <summary>A band of light that crosses the widget now and then, as on the cells of the highest grades.</summary>
public sealed class Sheen : Widget
{
    const int Columns = 12, Rows = 4;
    const float Crossing = .7f, Lean = .35f, Breadth = .22f;

    float clock;

    /// <summary>With a cell's frame, only grades 5 and 6 shine.</summary>
    public Image? Frame { get; set; }

    /// <summary>Seconds from one band to the next.</summary>
    public float Every { get; set; } = 3.5f;

    protected override void OnEnabled() => clock = RandomStream.Looks.Range(0, Every);

    protected override void OnFrame()
    {
        var wasCrossing = clock < Crossing;
        clock = (clock + Time.RealDelta) % Every;
        if (wasCrossing || clock < Crossing)
            MarkChanged();
    }

    protected override void Fill(WidgetMesh mesh)
    {
        if (clock >= Crossing || Frame && GradeGround.GradeOf(Frame) < 5)
            return;
        var area = Rect.Area;
        var middle = Maths.Blend(-Breadth, 1 + Lean + Breadth, clock / Crossing);
        for (var row = 0; row < Rows; row++)
            for (var column = 0; column < Columns; column++)
            {
                var (a, b, c, d) = (Corner(column, row), Corner(column, row + 1), Corner(column + 1, row + 1), Corner(column + 1, row));
                mesh.AddQuad(a, b, c, d);
            }

        Vertex Corner(int column, int row)
        {
            var (x, y) = ((float)column / Columns, (float)row / Rows);
            var light = Math.Max(0, 1 - MathF.Abs(x + y * Lean - middle) / Breadth);
            return new() { Position = new(area.X + x * area.Width, area.Y + y * area.Height, 0), Color = Color.WithAlpha(Color.A * light * .55f) };
        }
    }
}
