namespace Engine;

/// <summary>
/// The parts and colours of one figure, from a line in <c>figures/looks/</c>. The line may hold further keys for other code to read.
/// </summary>
public sealed class Look : Asset
{
    /// <summary>The detail for a figure that fills the picture, and for one that is seen from near.</summary>
    internal const float Finest = 1, Near = .9f;

    internal DataLine Line { get; }
    readonly ModelParts parts;
    readonly Dictionary<float, Task<ModelMesh>> meshes = [];
    readonly Dictionary<string, Look> variants = [];
    readonly Dictionary<(string Name, float Detail), Task<ModelMesh>?> things = [];
    Task<ModelMesh>? shadow;
    Physique? build;
    Color? aura, strokes;
    string? thrown, burst;

    internal Look(DataLine line, ModelParts parts)
    {
        (Line, this.parts, Name) = (line, parts, line.Words[0]);
        parts.Complete(line);
        Height = Number("h", 1);
    }

    /// <summary>Finds a look by its name; null for an unknown one.</summary>
    public static Look? Find(string name) => ModelParts.Current.Looks.GetValueOrDefault(name);

    /// <summary>All looks in the order of their files.</summary>
    public static IReadOnlyCollection<Look> All => ModelParts.Current.Looks.Values;

    /// <summary>Creates a look from a line of text.</summary>
    public static Look Parse(string line) => new(DataLine.Parse(line), ModelParts.Current);

    /// <summary>The same look with other values for some keys.</summary>
    /// <param name="changes">Written as in a line of <c>figures/looks/</c>.</param>
    public Look With(string changes)
    {
        if (!variants.TryGetValue(changes, out var look))
        {
            var line = DataLine.Parse($"{Name} {changes}");
            line.Inherit(Line);
            variants[changes] = look = new(line, parts);
        }
        return look;
    }

    /// <summary>The height relative to a standard figure.</summary>
    public float Height { get; }

    /// <summary>How broad the body is for its height, relative to a standard figure.</summary>
    public float Breadth => Number("w", 1);

    /// <summary>How the figure holds its weapon, which selects the variant of its clips.</summary>
    public string? Hold => Text("hold");

    /// <summary>A variant of clips that suits the figure better than the one for its weapon, where there is such a clip.</summary>
    public string? Manner => Text("manner");

    /// <summary>The strong colour of its light.</summary>
    public Color Aura => aura ??= Strong(Color("aura", Color("c", Engine.Color.White, 1)));

    /// <summary>The colour of its blows: its own, or else that of its aura.</summary>
    public Color Strokes => strokes ??= Text("blow", 1) is { } ? Strong(Color("blow", Aura, 1)) : Aura;

    /// <summary>The drawings of what it throws, of what bursts where its blows land, and of what fills the picture behind the last blow of a fight.</summary>
    public string Thrown => thrown ??= $"effect-{Text("throws")}";
    public string Burst => burst ??= $"effect-strike-{Text("blow")}";
    public string Finish => $"effect-finish-{Text("blow")}";

    /// <summary>Takes most of the white out of a colour.</summary>
    static Color Strong(Color color)
    {
        const float share = .75f;
        var white = share * MathF.Min(color.R, MathF.Min(color.G, color.B));
        var most = MathF.Max(color.R, MathF.Max(color.G, color.B)) - white;
        return new((color.R - white) / most, (color.G - white) / most, (color.B - white) / most);
    }

    /// <summary>What it changes when it leads others, for <see cref="With"/>: the keys that begin with "lead.".</summary>
    public string AsLeader
    {
        get
        {
            const string lead = "lead.";
            return string.Concat(Line.Values.Where(value => value.Key.StartsWith(lead, StringComparison.Ordinal))
                .Select(value => $" {value.Key[lead.Length..]}={string.Join('/', value.Value)}"));
        }
    }

    internal Physique Build => build ??= ModelBuilder.BuildOf(Line);

    /// <summary>Whether it walks on legs. Some demons float, roll or hop.</summary>
    internal bool HasLegs => Text("legs") is not ("none" or "cloud" or "wisp");

    public bool Has(string key) => Line.Has(key);

    /// <summary>Returns the key's value at this index, or null if there is none.</summary>
    public string? Text(string key, int place = 0) => Line.Text(key, place);
    public float Number(string key, float otherwise, int place = 0) => Line.Number(key, otherwise, place);
    public Color Color(string key, Color otherwise, int place = 0) => Text(key, place) is { } hex && Engine.Color.TryParse("#" + hex, out var color) ? color : otherwise;

    /// <summary>Builds the meshes for views from near on other threads ahead of drawing.</summary>
    public void Prepare()
    {
        Prepare(Near);
        Prepare(Finest);
    }

    /// <summary>Builds the mesh on another thread ahead of drawing. Detail 1 shows every fold; .6 is enough for a crowd.</summary>
    public void Prepare(float detail)
    {
        if (!meshes.ContainsKey(detail))
            Make(detail);
    }

    void Make(float detail) => meshes[detail] = Task.Run(() =>
    {
        var mesh = ModelBuilder.Figure(parts, Line, detail);
        _ = mesh.Hulls; // A fight needs those of all fighters in its first frame.
        return mesh;
    });

    internal ModelMesh Mesh(float detail)
    {
        if (!meshes.TryGetValue(detail, out var mesh))
        {
            Prepare(detail);
            mesh = meshes[detail];
        }
        return mesh.GetAwaiter().GetResult();
    }

    /// <summary>The mesh, if it has been built already.</summary>
    internal ModelMesh? BuiltMesh(float detail) => meshes.TryGetValue(detail, out var mesh) && mesh.IsCompletedSuccessfully ? mesh.Result : null;

    /// <summary>Null until the mesh has been built in the background.</summary>
    internal ModelMesh? ComingMesh(float detail)
    {
        Prepare(detail);
        return BuiltMesh(detail);
    }

    /// <summary>A rough body that throws the shadow.</summary>
    internal ModelMesh ShadowMesh => (shadow ??= Task.Run(() => ModelBuilder.Shadow(parts, Line))).Result;

    /// <summary>One of its parts alone in its own colours, such as <c>wp</c>, or any other part by its name. Null if it has no such part.</summary>
    internal ModelMesh? Thing(string name, float detail = Finest)
    {
        PrepareThing(name, detail);
        return things[(name, detail)]?.GetAwaiter().GetResult();
    }

    /// <summary>Builds such a part on another thread ahead of drawing.</summary>
    internal void PrepareThing(string name, float detail = Finest)
    {
        if (things.ContainsKey((name, detail)))
            return;
        var part = name.Contains('.') ? name : Text(name) is { } own and not "none" ? parts.Great(ModelParts.PartOf(name, own)) : null;
        things[(name, detail)] = part is null ? null : Task.Run(() => ModelBuilder.Thing(parts, Line, name, part, detail));
    }

    internal void FreeMeshes()
    {
        meshes.Clear();
        things.Clear();
        shadow = null;
        foreach (var look in variants.Values)
            look.FreeMeshes();
    }
}
