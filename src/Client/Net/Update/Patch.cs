namespace ZorvPlugin.Update;

/// <summary>One file of an update.</summary>
/// <param name="Size">In kilobytes.</param>
/// <param name="MD5">Empty when the file is to be deleted.</param>
public readonly record struct Patch(int Version, float Size, string MD5)
{
    public Patch(JObject json) : this(json["Version"].OptInt(0), json["Size"].OptFloat(0), json["MD5"].OptString()) { }

    public bool NeedDelete => string.IsNullOrEmpty(MD5);

    public JObject ToJObject() => new() { ["Version"] = Version, ["Size"] = Size, ["MD5"] = MD5 };

    public static JObject DicToJObj(Dictionary<string, Patch> patches)
    {
        var json = new JObject();
        foreach (var (name, patch) in patches)
            json[name] = patch.ToJObject();
        return json;
    }

    public static Dictionary<string, Patch> CreateDicFromJObj(JObject json) =>
        json.ToDictionary(patch => patch.Name!, patch => new Patch(patch.OptObject()));
}
