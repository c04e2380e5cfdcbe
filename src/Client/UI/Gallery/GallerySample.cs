namespace GameUI;

/// <summary>One picture of the gallery with its name.</summary>
public sealed class GallerySample : Component, IGallerySample
{
    public Image Icon { get; set; }
    public Image? Frame { get; set; }
    public Text? Name { get; set; }

    /// <summary>A sprite, what to write with it, and its grade: "Icon_Hero_8001 顾晓舟 4"; "-" is an empty cell.</summary>
    public void Show(string sample)
    {
        if (sample == "-")
        {
            Object.DestroyChildren();
            Object.Add<Image>().Sprite = Sprite.Find("cell-empty");
            return;
        }
        var words = sample.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        Icon.Sprite = Sprite.Find(words[0]);
        if (Name)
            Name.Value = words.Length > 1 ? words[1] : words[0];
        if (Frame && words.Length > 2)
            Frame.Sprite = Sprite.Find($"Frame_FG_RuneStone_{words[2]}");
    }
}
