using System.Collections.Concurrent;
using System.Globalization;
using SkiaSharp;

namespace ContentBuilder.Sprites;

/// <summary>
/// Draws every sprite of <c>atlases.tsv</c> and <c>icons.tsv</c> into pages, once for each scale, and writes an index of them:
/// name, page, place and size on it, slice margins and size in design pixels.
/// </summary>
sealed class SpriteStep : IBuildStep
{
    sealed record Sprite(string Atlas, string Name, string Drawing, string File, int Line)
    {
        /// <summary>An atlas that ends with a slash is a folder of single pictures.</summary>
        public bool IsSingle => Atlas.EndsWith('/');
    }

    public string Name => "sprites";

    public IEnumerable<string> Inputs => ["sprites"];

    public void Run(string content, string output, Report report)
    {
        var names = new HashSet<string>();
        var sprites = new[] { "atlases.tsv", "icons.tsv" }
            .SelectMany(list => Read(Path.Combine(content, "sprites", list), names, report)).ToList();
        var painter = new Painter(Path.Combine(content, "sprites"));
        var pictures = new ConcurrentDictionary<string, Picture>();
        Parallel.ForEach(sprites.DistinctBy(sprite => sprite.Drawing), sprite =>
        {
            try
            {
                pictures[sprite.Drawing] = painter.Paint(sprite.Drawing);
            }
            catch (FormatException mistake)
            {
                report.Error(sprite.File, sprite.Line, $"{sprite.Name}: {mistake.Message}");
            }
        });
        if (report.Errors.Count > 0)
            return;

        foreach (var scale in (int[])[1, 2])
        {
            var index = new ConcurrentDictionary<string, string>();
            Parallel.ForEach(sprites.GroupBy(sprite => sprite.Atlas), atlas =>
                Write(atlas.Key, [.. atlas], pictures, scale, Path.Combine(output, "sprites"), index));
            File.WriteAllLines(Path.Combine(output, "sprites", $"sprites@{scale}.tsv"), sprites.Select(sprite => index[sprite.Name]));
        }
    }

    static List<Sprite> Read(string file, HashSet<string> names, Report report)
    {
        var sprites = new List<Sprite>();
        var line = 0;
        foreach (var text in File.ReadLines(file))
        {
            line++;
            if (text == "" || text[0] == '#')
                continue;
            if (text.Split('\t') is not [var atlas, var name, var drawing])
                report.Error(file, line, "a row has three columns: atlas, name, drawing");
            else if (!names.Add(name))
                report.Error(file, line, $"the name '{name}' stands in an earlier row already");
            else
                sprites.Add(new(atlas, name, drawing, file, line));
        }
        return sprites;
    }

    static void Write(string atlas, Sprite[] sprites, IReadOnlyDictionary<string, Picture> pictures, int scale, string folder, ConcurrentDictionary<string, string> index)
    {
        // Names with the same drawing share its place.
        var drawings = sprites.Select(sprite => sprite.Drawing).Distinct().ToArray();
        var bitmaps = new SKBitmap[drawings.Length];
        Parallel.For(0, drawings.Length, i => bitmaps[i] = pictures[drawings[i]].Rasterise(scale));

        if (sprites[0].IsSingle)
        {
            Directory.CreateDirectory(Path.Combine(folder, atlas));
            Parallel.ForEach(sprites, sprite =>
            {
                var bitmap = bitmaps[Array.IndexOf(drawings, sprite.Drawing)];
                var page = $"{atlas}{sprite.Name}@{scale}.qoi";
                Qoi.Write(Path.Combine(folder, page), bitmap);
                index[sprite.Name] = Row(sprite, page, 0, 0, bitmap, pictures[sprite.Drawing]);
            });
        }
        else
        {
            Directory.CreateDirectory(folder);
            var places = Packer.Pack([.. bitmaps.Select(bitmap => (bitmap.Width, bitmap.Height))]);
            Parallel.ForEach(Enumerable.Range(0, drawings.Length).GroupBy(i => places[i].Page), page =>
                Qoi.Write(Path.Combine(folder, PageName(page.Key)), Join([.. page.Select(i => (places[i], bitmaps[i]))])));
            foreach (var sprite in sprites)
            {
                var i = Array.IndexOf(drawings, sprite.Drawing);
                index[sprite.Name] = Row(sprite, PageName(places[i].Page), places[i].X, places[i].Y, bitmaps[i], pictures[sprite.Drawing]);
            }
        }
        foreach (var bitmap in bitmaps)
            bitmap.Dispose();

        string PageName(int page) => $"{atlas}-{page + 1}@{scale}.qoi";
    }

    static SKBitmap Join(IReadOnlyList<(Packer.Place Place, SKBitmap Bitmap)> parts)
    {
        var page = new SKBitmap(new SKImageInfo(
            parts.Max(part => part.Place.X + part.Bitmap.Width), parts.Max(part => part.Place.Y + part.Bitmap.Height),
            SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(page);
        canvas.Clear(SKColors.Transparent);
        foreach (var (place, bitmap) in parts)
            canvas.DrawBitmap(bitmap, place.X, place.Y, SKSamplingOptions.Default);
        return page;
    }

    static string Row(Sprite sprite, string page, int x, int y, SKBitmap bitmap, Picture picture) =>
        string.Create(CultureInfo.InvariantCulture, $"{sprite.Name}\t{page}\t{x}\t{y}\t{bitmap.Width}\t{bitmap.Height}\t{picture.Slices.Left}\t{picture.Slices.Top}\t{picture.Slices.Right}\t{picture.Slices.Bottom}\t{picture.Width}\t{picture.Height}");
}
