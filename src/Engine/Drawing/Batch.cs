/*
 * Gathers triangles, stored meshes and self-drawing renderers as a list of runs, and issues them
 * with few changes of GPU state. Begin empties the lists, the Add methods fill them, and Draw may
 * follow any number of times because it leaves them intact. Triangles are moved to world space on
 * the CPU into one array, and each run chains its pieces there by index. Upload copies the chains
 * run by run into a second array for the GPU, and Draw walks the runs in that same order, so a
 * running start index finds each run's vertices.
 */
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// Collects triangles in drawing order and draws them in few calls. Triangles with the same state join an earlier run if nothing drawn
/// in between overlaps them.
/// </summary>
sealed class Batch
{
    /// <summary>
    /// Bounds the search in each Add: with 100 runs, only those from 99 down to 68 are looked at.
    /// </summary>
    const int LooksBack = 32;

    /// <summary>
    /// Comes in three kinds: with a Mesh, with a Renderer, or with neither, which means collected
    /// triangles.
    /// </summary>
    struct Run
    {
        public Material Material;
        public Texture Texture;
        public Mesh? Mesh;
        public Renderer? Renderer;
        /// <summary>
        /// Used for meshes only, since collected triangles are already in world space.
        /// </summary>
        public Matrix World;
        public Rect? Clip;
        public Depth Depth;
        public Vector128<float> Low, High;
        /// <summary>
        /// Meaningful for collected triangles only. Other runs leave these at 0, which is also the
        /// index of a real piece, so test Mesh and Renderer before following the chain. Count is in
        /// vertices, not triangles.
        /// </summary>
        public int FirstPiece, LastPiece, Count;
    }

    /// <summary>
    /// A link in a run's chain: Start and Count delimit vertices in the collected array, and Next
    /// is an index into the list of pieces, or -1 at the end.
    /// </summary>
    struct Piece
    {
        public int Start, Count, Next;
    }

    readonly List<Run> runs = [];
    readonly List<Piece> pieces = [];
    /// <summary>
    /// The first array is in order of arrival, the second in order of runs. Both keep their size
    /// from one Begin to the next.
    /// </summary>
    Vertex[] collected = new Vertex[4096], ordered = new Vertex[4096];
    int count;
    CardHandle array, buffer;
    bool flat;
    Vector128<float> viewLow, viewHigh;

    /// <summary>One white pixel, for plain colours.</summary>
    public static Texture White { get; private set; } = MakeWhite();

    /// <summary>Whether it multiplies what is there by its doubled colours instead of covering it.</summary>
    public bool Multiplies { get; init; }

    /// <summary>The number of draw calls in the last <see cref="Draw"/>.</summary>
    public int Calls { get; private set; }

    /// <param name="view">The visible world area of a camera that looks straight along z. Overlap can only be tested for such
    /// cameras.</param>
    public void Begin(Rect? view)
    {
        runs.Clear();
        pieces.Clear();
        count = 0;
        // Without a view nothing is culled, and new triangles can join only the newest run,
        // because overlap can't be ruled out.
        flat = view is not null;
        if (view is { } v)
            (viewLow, viewHigh) = (Vector128.Create(v.X, v.Y, 0, 0), Vector128.Create(v.Right, v.Top, 0, 0));
    }

    /// <summary>Transforms triangles to world space, multiplies their alpha and adds them.</summary>
    public void Add(ReadOnlySpan<Vertex> triangles, in Matrix toWorld, float alpha, Texture? texture, Material? material, Rect? clip = null, Depth depth = Depth.Ignored)
    {
        if (triangles.IsEmpty)
            return;
        if (collected.Length < count + triangles.Length)
            Array.Resize(ref collected, Math.Max(collected.Length * 2, count + triangles.Length));
        // Writes beyond the current count, which rises only after the tests below. Rejected
        // triangles are thus simply overwritten by the next ones.
        Move(triangles, collected.AsSpan(count), toWorld, alpha, out var low, out var high);

        if (flat && !Overlap(low, high, viewLow, viewHigh))
            return;
        if (clip is { } cut)
        {
            var (cutLow, cutHigh) = (Vector128.Create(cut.X, cut.Y, 0, 0), Vector128.Create(cut.Right, cut.Top, 0, 0));
            if (!Overlap(low, high, cutLow, cutHigh))
                return;
            // Triangles wholly inside the clip don't need it, and without it they can join
            // unclipped runs.
            if (low[0] >= cut.X && low[1] >= cut.Y && high[0] <= cut.Right && high[1] <= cut.Top)
                clip = null;
        }

        var piece = pieces.Count;
        pieces.Add(new Piece { Start = count, Count = triangles.Length, Next = -1 });
        count += triangles.Length;
        material ??= Material.Default;
        texture ??= material.MainTexture ?? White;

        var list = CollectionsMarshal.AsSpan(runs);
        // Goes from the newest run back. Joining an older run draws these triangles before all
        // newer runs, which is allowed only if they overlap none of those. With runs A and B,
        // triangles matching A give the order A, new, B, unless they touch B; then they start a
        // run after B.
        for (var i = list.Length - 1; i >= 0 && i >= list.Length - LooksBack; i--)
        {
            ref var run = ref list[i];
            // Tested before the overlap, because triangles may well cover the run they join: they
            // go to its end and are still drawn after it.
            if (ReferenceEquals(run.Texture, texture) && ReferenceEquals(run.Material, material) && run.Mesh is null && run.Renderer is null && run.Depth == depth && SameClip(run.Clip, clip))
            {
                CollectionsMarshal.AsSpan(pieces)[run.LastPiece].Next = piece;
                run.LastPiece = piece;
                run.Count += triangles.Length;
                (run.Low, run.High) = (Vector128.Min(run.Low, low), Vector128.Max(run.High, high));
                return;
            }
            if (!flat || run.Mesh is not null || run.Renderer is not null || Overlap(low, high, run.Low, run.High))
                break;
        }
        runs.Add(new Run
        {
            Material = material, Texture = texture, Clip = clip, Depth = depth, Low = low, High = high,
            FirstPiece = piece, LastPiece = piece, Count = triangles.Length,
        });
    }

    /// <summary>Adds a mesh that is stored on the GPU.</summary>
    public void Add(Mesh mesh, in Matrix toWorld, Material material) => runs.Add(new Run
    {
        Material = material, Texture = material.MainTexture ?? White, Mesh = mesh, World = toWorld,
        Depth = material.IsSolid ? Depth.Written : Depth.Tested,
    });

    /// <summary>Adds a renderer that issues its own draw calls.</summary>
    public void Add(Renderer renderer) => runs.Add(new Run { Material = Material.Default, Texture = White, Renderer = renderer });

    /// <summary>Draws what was collected; can be repeated.</summary>
    /// <param name="camera">Needed by renderers that draw by themselves.</param>
    public void Draw(in Matrix viewProjection, in Target target, Shader? instead = null, Camera? camera = null)
    {
        // A renderer counts as one call, however many it issues itself.
        Calls = runs.Count;
        if (runs.Count == 0)
            return;
        Upload();

        // These mirror the state of the GPU so that only changes are sent. Null forces the first
        // material and texture to be set, and the depth value must agree with what Begin sets.
        Material? material = null;
        Texture? texture = null;
        Rect? clip = null;
        var depth = Depth.Ignored;
        var inWorld = true;
        // Source times destination is added to destination times source, which gives twice their
        // product: a colour of .5 leaves the picture unchanged.
        if (Multiplies)
            Gl.BlendFunc(BlendingFactor.DstColor, BlendingFactor.SrcColor);
        Begin();
        var start = 0;
        foreach (ref var run in CollectionsMarshal.AsSpan(runs))
        {
            if (run.Renderer is { } renderer)
            {
                // The renderer should not inherit the clip of an earlier run.
                Gl.Disable(EnableCap.ScissorTest);
                renderer.DrawItself(camera!, viewProjection, target);
                // The renderer may have changed shader, texture or vertex array, so all is
                // forgotten and set anew. The null material also makes the next run send its
                // matrix again.
                material = null;
                texture = null;
                clip = null;
                depth = Depth.Ignored;
                Begin();
                continue;
            }
            if (!ReferenceEquals(run.Material, material))
            {
                material = run.Material;
                var shader = instead ?? material.Shader;
                shader.Use();
                shader.SetMatrix(viewProjection);
                material.Apply(shader);
                inWorld = true;
            }
            if (!ReferenceEquals(run.Texture, texture))
                (texture = run.Texture).Use();
            if (!SameClip(run.Clip, clip))
                Cut(clip = run.Clip, viewProjection, target);
            if (run.Depth != depth)
                Use(depth = run.Depth);

            if (run.Mesh is { } mesh)
            {
                (instead ?? material.Shader).SetMatrix(viewProjection * run.World);
                // The shader now holds this mesh's own matrix. The next triangles with the same
                // material must put the plain one back, or they would be moved by the mesh's
                // transform.
                inWorld = false;
                mesh.Draw();
                Gl.BindVertexArray(array);
                continue;
            }
            if (!inWorld)
                (instead ?? material.Shader).SetMatrix(viewProjection);
            inWorld = true;
            Gl.DrawArrays(PrimitiveType.Triangles, start, (uint)run.Count);
            // Only runs of collected triangles advance this, just as only they were copied by
            // Upload.
            start += run.Count;
        }
        // The scissor test would also limit later clears, so it is not left on.
        Gl.Disable(EnableCap.ScissorTest);
        if (Multiplies)
            Gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
    }

    /// <summary>Sets the render state for drawing triangles.</summary>
    void Begin()
    {
        Gl.BindVertexArray(array);
        Use(Depth.Ignored);
    }

    static Texture MakeWhite() => new(1, 1, [new Color32(255, 255, 255)]);

    /// <summary>Recreates the white texture, which is lost when the window closes.</summary>
    public static void Renew() => White = MakeWhite();

    /// <summary>Makes the triangles of each run contiguous and uploads them in one call.</summary>
    void Upload()
    {
        if (ordered.Length < count)
            ordered = new Vertex[collected.Length];
        var to = ordered.AsSpan();
        var list = CollectionsMarshal.AsSpan(pieces);
        foreach (ref var run in CollectionsMarshal.AsSpan(runs))
        {
            if (run.Mesh is not null || run.Renderer is not null)
                continue;
            // If run 0 has pieces 0 and 2 and run 1 has piece 1, the copy holds pieces 0, 2, 1.
            for (var i = run.FirstPiece; i >= 0; i = list[i].Next)
            {
                collected.AsSpan(list[i].Start, list[i].Count).CopyTo(to);
                to = to[list[i].Count..];
            }
        }

        // The handle reads as 0 before the first upload and again once its window has closed, so
        // the array is made anew for each window.
        if (array == 0)
            (array, buffer) = MakeArray();
        Gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        // This takes new room each time, because the graphics card may still be reading what was there.
        Gl.BufferData<Vertex>(BufferTargetARB.ArrayBuffer, ordered.AsSpan(0, count), BufferUsageARB.StreamDraw);
    }

    /// <summary>Makes and binds a vertex array with a buffer for its vertices.</summary>
    public static (uint Array, uint Buffer) MakeArray()
    {
        var (array, buffer) = (Gl.GenVertexArray(), Gl.GenBuffer());
        Gl.BindVertexArray(array);
        // Must come before the calls to Describe, since each attribute remembers the buffer bound
        // at that moment.
        Gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        Describe<Vertex>(0, 3, nameof(Vertex.Position));
        Describe<Vertex>(1, 4, nameof(Vertex.Color), VertexAttribPointerType.UnsignedByte);
        Describe<Vertex>(2, 2, nameof(Vertex.UV));
        Describe<Vertex>(3, 2, nameof(Vertex.UV2));
        return (array, buffer);
    }

    /// <summary>Tells the bound vertex array where in the bound buffer the shader finds a value.</summary>
    public static void Describe<T>(uint index, int parts, string field, VertexAttribPointerType type = VertexAttribPointerType.Float)
    {
        // Bytes are normalised, so 255 reaches the shader as 1; floats pass unchanged. The stride
        // is the size of the whole struct, as the fields are interleaved.
        Gl.VertexAttribPointer(index, parts, type, type == VertexAttribPointerType.UnsignedByte, (uint)Marshal.SizeOf<T>(), Marshal.OffsetOf<T>(field));
        Gl.EnableVertexAttribArray(index);
    }

    internal static void Use(Depth depth)
    {
        if (depth == Depth.Ignored)
            Gl.Disable(EnableCap.DepthTest);
        else
            Gl.Enable(EnableCap.DepthTest);
        // Only Written stores depth; Tested objects are hidden by nearer ones but hide nothing
        // themselves.
        Gl.DepthMask(depth == Depth.Written);
    }

    static void Cut(Rect? clip, in Matrix viewProjection, in Target target)
    {
        if (clip is not { } area)
        {
            Gl.Disable(EnableCap.ScissorTest);
            return;
        }
        var (a, b) = (viewProjection.Project(new Vector3(area.X, area.Y)), viewProjection.Project(new Vector3(area.Right, area.Top)));
        // Min and Max allow for a projection that flips an axis. Then -1 to 1 becomes pixels: -.5
        // in a target at 100 with width 800 gives 100 + .25 * 800 = 300.
        var (left, right) = (target.X + (MathF.Min(a.X, b.X) + 1) / 2 * target.Width, target.X + (MathF.Max(a.X, b.X) + 1) / 2 * target.Width);
        var (low, high) = (target.Y + (MathF.Min(a.Y, b.Y) + 1) / 2 * target.Height, target.Y + (MathF.Max(a.Y, b.Y) + 1) / 2 * target.Height);
        var (x, y) = ((int)MathF.Round(left), (int)MathF.Round(low));
        Gl.Enable(EnableCap.ScissorTest);
        // The size is the difference of the rounded edges, so adjoining clips share an edge: 10.4
        // to 20.6 starts at 10 and is 11 wide.
        Gl.Scissor(x, y, (uint)Math.Max((int)MathF.Round(right) - x, 0), (uint)Math.Max((int)MathF.Round(high) - y, 0));
    }

    /// <summary>Position and colour of a vertex share 16 bytes, so they are processed as one vector.</summary>
    static void Move(ReadOnlySpan<Vertex> from, Span<Vertex> to, in Matrix m, float alpha, out Vector128<float> low, out Vector128<float> high)
    {
        // The matrix is taken by columns, so a point is the sum of three scaled columns and the
        // origin.
        var x = Vector128.Create(m.M00, m.M10, m.M20, 0);
        var y = Vector128.Create(m.M01, m.M11, m.M21, 0);
        var z = Vector128.Create(m.M02, m.M12, m.M22, 0);
        var origin = Vector128.Create(m.M03, m.M13, m.M23, 0);
        // Starting inside out makes the first point replace both bounds. Without points they would
        // stay so, which is why Add leaves early on empty input.
        low = Vector128.Create(float.MaxValue);
        high = Vector128.Create(float.MinValue);
        to = to[..from.Length];
        var fades = alpha < 1;
        for (var i = 0; i < to.Length; i++)
        {
            ref readonly var vertex = ref from[i];
            ref var moved = ref to[i];
            var point = x * vertex.Position.X + y * vertex.Position.Y + z * vertex.Position.Z + origin;
            low = Vector128.Min(low, point);
            high = Vector128.Max(high, point);
            moved = vertex;
            moved.Position = new Vector3(point[0], point[1], point[2]);
            // Adding .5 before the cast rounds to the nearest: 255 at half alpha is 127.5 and
            // becomes 128.
            if (fades)
                moved.Color = vertex.Color with { A = (byte)(vertex.Color.A * alpha + .5f) };
        }
    }

    /// <summary>
    /// Compares x and y only. Boxes that merely share an edge, such as 0 to 1 and 1 to 2, don't
    /// overlap, so neighbouring tiles can still be reordered.
    /// </summary>
    static bool Overlap(Vector128<float> lowA, Vector128<float> highA, Vector128<float> lowB, Vector128<float> highB) =>
        lowA[0] < highB[0] && lowB[0] < highA[0] && lowA[1] < highB[1] && lowB[1] < highA[1];

    static bool SameClip(Rect? a, Rect? b) => a.HasValue == b.HasValue && (!a.HasValue || a.GetValueOrDefault() == b.GetValueOrDefault());
}
