namespace GameUI;

/// <summary>Gives all renderers below it a render queue. Materials with the same name and queue are shared.</summary>
public class CommonRenderQ : Component
{
    public sealed class RenderInfo
    {
        public Material mat;
        public int count = 1, renderQ;
    }

    /// <summary>The shared materials by name and render queue.</summary>
    public static readonly Dictionary<string, Dictionary<int, RenderInfo>> matDictionary = [];

    public readonly List<Material> mats = [];
    public int renderQ;

    protected override void OnEnabled() => CallLater(SetMats, .01f);

    protected override void OnDisabled()
    {
        foreach (var mat in mats)
            RemoveMat(mat);
        mats.Clear();
    }

    public void SetMats()
    {
        if (mats.Count > 0 || !Object.ActiveInTree)
            return;
        foreach (var renderer in Object.GetAllBelow<Renderer>())
        {
            var own = OwnMaterial(renderer);
            renderer.Material = CheckMat(own.Name, own, renderQ);
            mats.Add(renderer.Material);
        }
    }

    /// <summary>Returns the shared material of this name and queue, and registers one when there is none.</summary>
    public static Material CheckMat(string name, Material mat, int queue)
    {
        mat.Name = name;
        if (!matDictionary.TryGetValue(name, out var places))
            matDictionary[name] = places = [];
        else if (places.TryGetValue(queue, out var known))
        {
            known.count++;
            return known.mat;
        }
        else
            mat = new(mat);
        mat.Queue = queue;
        places[queue] = new() { mat = mat, renderQ = queue };
        return mat;
    }

    /// <summary>Releases one use of a shared material.</summary>
    public static void RemoveMat(Material mat)
    {
        if (!matDictionary.TryGetValue(mat.Name, out var places))
        {
            Log.Error("Could not found Material:" + mat.Name);
            return;
        }
        if (!places.TryGetValue(mat.Queue, out var used)) // Its queue was changed after it was registered.
            foreach (var info in places.Values)
                if (ReferenceEquals(info.mat, mat))
                {
                    used = info;
                    break;
                }
        if (used is not null && --used.count <= 0)
            places.Remove(used.renderQ);
    }

    /// <summary>Lists the renderers' materials without registering them.</summary>
    public void AddMats()
    {
        mats.Clear();
        foreach (var renderer in Object.GetAllBelow<Renderer>())
            mats.AddRange(renderer.SharedMaterials);
    }

    public void SetRenderQ() { }

    /// <summary>Sets the render queue of one renderer.</summary>
    internal static void Draw(Renderer renderer, int queue) => OwnMaterial(renderer).Queue = queue;

    static Material OwnMaterial(Renderer renderer)
    {
        if (renderer.SharedMaterials.Length == 0 && renderer is Particles or Trail)
            renderer.SharedMaterials = [Material.Find("World/Effect")!];
        return renderer.Material;
    }
}
