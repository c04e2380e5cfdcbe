using System.Runtime.InteropServices;

namespace Game;

/// <summary>The trail swept by a row of points. Its mesh is rebuilt every frame.</summary>
public abstract class SweptTrail : Component
{
    static readonly Material usual = Material.Find("UI/Default")!;

    /// <summary>The lifetime of each row of points.</summary>
    public float Time = 1;

    /// <summary>Seconds from one row to the next.</summary>
    public float Interval = .016f;

    /// <summary>The gradient runs from the newest row to the oldest.</summary>
    public Gradient Gradient = new();
    public Material? Material;

    /// <summary>Fades the whole trail: curves scale the lifetime of its rows and its alpha.</summary>
    public bool UseFade;
    public Curve TimeFadeCurve = new(), AlphaFadeCurve = new();

    /// <summary>The seconds that correspond to a time of 1 in the curves.</summary>
    public float FadeTimeScale = 1;

    /// <summary>Rows of points one after the other, the oldest first.</summary>
    readonly List<Vector3> points = [];
    readonly List<float> ages = [];
    Vector3[] newest = [], next = [];
    bool begins = true;
    float sinceRow, fadeTimer, usualTime;

    public Mesh MeshTrail { get; } = new();

    protected float Faded => fadeTimer / FadeTimeScale;
    protected abstract int PointsInRow { get; }

    /// <summary>Writes the current positions of the points.</summary>
    protected abstract void Measure(Span<Vector3> row);

    /// <summary>Returns a row's position in the gradient: 0 for the newest, 1 for the oldest.</summary>
    protected abstract float PartOf(int row, int rows);

    /// <summary>Where a point of a row is drawn.</summary>
    protected virtual Vector3 Shaped(ReadOnlySpan<Vector3> row, int point, float part) => row[point];

    protected override void OnEnabled() => usualTime = Time;

    protected override void OnDisabled()
    {
        points.Clear();
        ages.Clear();
        MeshTrail.Clear();
        begins = true;
        sinceRow = 0;
        fadeTimer = 0;
        if (UseFade)
            Time = usualTime;
    }

    protected override void OnLateFrame()
    {
        var seconds = Engine.Time.Delta;
        var alpha = 1f;
        if (UseFade)
        {
            fadeTimer += seconds;
            Time = TimeFadeCurve.At(Faded) * usualTime;
            alpha = AlphaFadeCurve.At(Faded);
        }
        sinceRow += seconds;
        if (sinceRow >= Interval)
        {
            sinceRow -= Interval;
            AddRow();
        }
        Age(seconds);
        if (ages.Count > 1)
            Draw(alpha);
    }

    /// <summary>Adds no row if the points have not moved.</summary>
    void AddRow()
    {
        if (next.Length != PointsInRow)
            (newest, next) = (new Vector3[PointsInRow], new Vector3[PointsInRow]);
        Measure(next);
        if (!begins && next.AsSpan().SequenceEqual(newest))
            return;
        (newest, next, begins) = (next, newest, false);
        points.AddRange(newest);
        ages.Add(0);
    }

    void Age(float seconds)
    {
        var old = 0;
        foreach (ref var age in CollectionsMarshal.AsSpan(ages))
            if ((age += seconds) > Time)
                old++;
        ages.RemoveRange(0, old);
        points.RemoveRange(0, old * newest.Length);
    }

    void Draw(float alpha)
    {
        MeshTrail.Clear();
        var (rows, across) = (ages.Count, newest.Length);
        for (var r = 0; r < rows; r++)
        {
            var row = CollectionsMarshal.AsSpan(points).Slice(r * across, across);
            var part = PartOf(r, rows);
            var color = Gradient.At(part);
            color.A *= alpha;
            for (var i = 0; i < across; i++)
            {
                MeshTrail.Points.Add(Shaped(row, i, part));
                MeshTrail.UV.Add(new(r / (rows - 1f), i / (across - 1f)));
                MeshTrail.Colors.Add(color);
                if (r > 0 && i > 0)
                    AddQuad(r * across + i, across);
            }
        }
        MeshTrail.Changed();
        MeshTrail.DrawOnce(Material ? Material : usual, layer: Object.Layer);
    }

    /// <summary>Adds a quad between two neighbouring points and their counterparts in the previous row.</summary>
    void AddQuad(int point, int across)
    {
        var triangles = MeshTrail.Triangles;
        triangles.Add(point - across - 1);
        triangles.Add(point - 1);
        triangles.Add(point - across);
        triangles.Add(point - 1);
        triangles.Add(point - across);
        triangles.Add(point);
    }
}
