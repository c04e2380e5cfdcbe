namespace GameUI;

/// <summary>A figure of the gallery with its name, in a movement or at one moment of it, in the usual material or another.</summary>
public sealed class GalleryFigure : Component, IGallerySample
{
    public Figure Figure { get; set; }
    public Text Name { get; set; }

    /// <summary>Pixels for the height of 1; a figure without its hat is 1.4 tall.</summary>
    public float Size = 108;

    /// <summary>How far it looks past the viewer, in degrees.</summary>
    public float Turned = 18;

    AnimationClip? clip;
    float time, speed = 1;
    bool dissolves;

    /// <summary>"jianke 顾晓舟", then a clip, then a moment as a part of it or "-" to let it run, then a material. "=" and an expression may stand for the clip.</summary>
    public void Show(string sample)
    {
        var words = sample.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var look = Figure.Look = Look.Find(words[0]);
        Name.Value = words[1];
        var shown = words.Length > 2 ? words[2] : "idle";
        if (shown.StartsWith('='))
            (Figure.Expression, shown) = (shown[1..], "idle");
        clip = AnimationClip.For(look, shown);
        if (words.Length > 3 && words[3] != "-")
            (time, speed) = (float.Parse(words[3]) * clip!.Length, 0);
        if (words.Length > 4)
            Figure.Material = new(Resources.Load<Material>(words[4])!);
        dissolves = Figure.SharedMaterials[0].Has("_DissolvePower");

        Figure.Place.LocalScale = Vector3.One * Size;
        Figure.Place.LocalRotation = Quaternion.FromAngles(-12, 0, 0) * Quaternion.FromAngles(0, 180 - Turned, 0); // Seen from a little above.
    }

    protected override void OnFrame()
    {
        if (!clip)
            return;
        time += Time.RealDelta * speed;
        Figure.Pose.Sample(clip, time);
        Figure.Apply(Time.RealDelta);
        if (dissolves)
            Figure.Material.Set("_DissolvePower", .5f - .5f * MathF.Cos(time));
    }
}
