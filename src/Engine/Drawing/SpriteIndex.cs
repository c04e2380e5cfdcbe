using System.Globalization;

namespace Engine;

/// <summary>The sprites that the content build has drawn, by name, in the scale that suits the window.</summary>
static class SpriteIndex
{
    /// <summary>A page with this many sprites serves many screens.</summary>
    const int SpritesOfCommonPage = 70;

    static Dictionary<string, Sprite>? sprites;
    static string folder = "";

    public static Dictionary<string, Sprite> Current
    {
        get
        {
            if (sprites is null || folder != App.ContentFolder)
                sprites = Read(Path.Combine(folder = App.ContentFolder, "sprites"), Window.Scale > 1 ? 2 : 1);
            return sprites;
        }
    }

    /// <summary>Columns: name, page, its part in pixels from the upper left, margins and size in design pixels.</summary>
    static Dictionary<string, Sprite> Read(string folder, int scale)
    {
        var found = new Dictionary<string, Sprite>(StringComparer.OrdinalIgnoreCase);
        var pages = new Dictionary<string, Texture?>();
        var file = Path.Combine(folder, $"sprites@{scale}.tsv");
        if (!File.Exists(file))
            return found;
        foreach (var line in File.ReadLines(file))
        {
            var cells = line.Split('\t');
            float Number(int cell) => float.Parse(cells[cell], CultureInfo.InvariantCulture);

            if (!pages.TryGetValue(cells[1], out var page))
                pages[cells[1]] = page = Texture.Open(Path.Combine(folder, cells[1]));
            if (!page)
                continue;
            var (x, y, width, height) = (Number(2), Number(3), Number(4), Number(5));
            found[cells[0]] = new Sprite
            {
                Name = cells[0], Texture = page,
                UV = new Rect(x / page.Width, 1 - (y + height) / page.Height, width / page.Width, height / page.Height),
                Left = Number(6), Top = Number(7), Right = Number(8), Bottom = Number(9),
                Size = new Vector2(Number(10), Number(11)),
            };
        }
        if (Window.IsPlayed)
            foreach (var page in found.Values.CountBy(sprite => sprite.Texture).Where(page => page.Value >= SpritesOfCommonPage))
                page.Key.MakeResident();
        return found;
    }

    public static void Reset() => sprites = null;
}
