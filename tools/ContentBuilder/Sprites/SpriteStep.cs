/*
 * Turns rows of atlas, name and drawing into page files and an index for each scale. Run reads all
 * lists, paints each distinct drawing once, and stops if the report holds errors. It then splits
 * the pictures into units that can be packed on their own, fetches each unit's pages through the
 * cache with Write as the maker, and joins the returned rows with the sprite names. Pictures are
 * looked up by drawing text, places by the picture's key, so sprites that look the same share one
 * place.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;

namespace ContentBuilder.Sprites;

/// <summary>
/// Draws every sprite of the lists in <c>content/sprites</c> into pages, once for each scale, and writes an index of them:
/// name, page, place and size on it, slice margins and size in design pixels. The sprites of each atlas are listed in a record.
/// </summary>
sealed class SpriteStep : IBuildStep
{
    /// <summary>
    /// File and Line stay with the sprite because mistakes in a drawing show up only when it is
    /// painted, long after its row was read.
    /// </summary>
    sealed record Sprite(string Atlas, string Name, string Drawing, string File, int Line)
    {
        /// <summary>An atlas that ends with a slash is a folder of single pictures.</summary>
        public bool IsSingle => Atlas.EndsWith('/');
    }

    public string Name => "sprites";

    public IEnumerable<string> Inputs => ["sprites"];

    public void Run(string content, string output, Report report)
    {
        // One set serves all lists, so a name must be unique across files and not just within its
        // own.
        var names = new HashSet<string>();
        // The list must be built at once: running the query again would find every name in the set
        // already and report it as a duplicate.
        var sprites = Lists(content).SelectMany(list => Read(list, names, report)).ToList();
        var painter = new Painter(Path.Combine(content, "sprites"));
        var pictures = new ConcurrentDictionary<string, Picture>();
        // A drawing used by several rows is painted once, and a mistake in it is reported at the
        // first of them.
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
        // A drawing that failed has no entry in pictures, so the lookups below would throw.
        if (report.Errors.Count > 0)
            return;

        // Identical pictures are drawn once and stored in the first atlas that names them.
        var atlases = sprites.DistinctBy(sprite => pictures[sprite.Drawing].Key).GroupBy(sprite => sprite.Atlas).ToList();
        // An atlas is packed as a whole, while a folder falls apart into units of one picture
        // each, so a folder of 30 pictures gives 30 units.
        var units = atlases.SelectMany(atlas => atlas.First().IsSingle ? atlas.Chunk(1) : [[.. atlas]]).ToList();
        var cache = new PageCache(content);
        foreach (var scale in (int[])[1, 2])
        {
            // Places differ between scales, so each scale starts with an empty map. It is
            // concurrent because the units fill it in parallel.
            var places = new ConcurrentDictionary<string, string>();
            Parallel.ForEach(units, unit =>
            {
                var recipe = $"{unit[0].Atlas} {unit[0].Name} {scale}";
                var drawings = unit.Select(sprite => sprite.Drawing);
                var rows = cache.Fetch(recipe, drawings, Path.Combine(output, "sprites"), folder => Write(unit, pictures, scale, folder));
                // Rows are paired with sprites by position, so they must keep the order of the
                // unit, as Write returns them.
                foreach (var (sprite, row) in unit.Zip(rows))
                    places[pictures[sprite.Drawing].Key] = row;
            });
            // Each sprite gets a line here, also one whose picture was dropped as a duplicate; its
            // key leads to the page of the atlas that stores the picture.
            File.WriteAllLines(Path.Combine(output, "sprites", $"sprites@{scale}.tsv"),
                sprites.Select(sprite => $"{sprite.Name}\t{places[pictures[sprite.Drawing].Key]}"));
        }
        // This has to wait until both scales have fetched their pages.
        cache.DropUnused();
        // The records go by the atlas that a row names, even if the picture itself is stored in
        // another one.
        List(sprites.Where(sprite => !sprite.IsSingle), Path.Combine(output, "Atlas"));
    }

    /// <summary>The two common lists come first, then those of the features, such as <c>atlases.guild.tsv</c>.</summary>
    internal static IEnumerable<string> Lists(string content) => Directory.GetFiles(Path.Combine(content, "sprites"), "*.tsv")
        .OrderBy(file => Path.GetFileNameWithoutExtension(file).Contains('.'))
        .ThenBy(file => file, StringComparer.Ordinal);

    /// <summary>Writes a record of each atlas with its sprites.</summary>
    static void List(IEnumerable<Sprite> sprites, string folder)
    {
        Directory.CreateDirectory(folder);
        foreach (var atlas in sprites.GroupBy(sprite => sprite.Atlas))
        {
            var list = atlas.Select(sprite => new XElement("SpriteInfo", new XAttribute("spriteName", sprite.Name), new XAttribute("sprite", sprite.Name)));
            new XElement("AtlasData", new XAttribute("atlasName", atlas.Key), new XElement("AtlasData.spriteList", list)).Save(Path.Combine(folder, atlas.Key + ".xml"));
        }
    }

    static List<Sprite> Read(string file, HashSet<string> names, Report report)
    {
        var sprites = new List<Sprite>();
        var line = 0;
        foreach (var text in File.ReadLines(file))
        {
            // Comments and empty lines count too, so that reported numbers match the file.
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

    /// <summary>Writes the pages of one atlas and returns where each picture lies.</summary>
    static string[] Write(Sprite[] sprites, IReadOnlyDictionary<string, Picture> pictures, int scale, string folder)
    {
        // Rows, bitmaps and places share the index of the sprite throughout this method.
        var drawn = Array.ConvertAll(sprites, sprite => pictures[sprite.Drawing]);
        var bitmaps = new SKBitmap[drawn.Length];
        // Each turn writes only its own slot, so the array needs no lock.
        Parallel.For(0, drawn.Length, i => bitmaps[i] = drawn[i].Rasterise(scale));
        var places = sprites[0].IsSingle
            ? [.. Enumerable.Range(0, drawn.Length).Select(i => new Packer.Place(i, 0, 0))]
            : Packer.Pack([.. bitmaps.Select(bitmap => (bitmap.Width, bitmap.Height))], StepAt(scale));

        // An atlas name may contain folders, so the directory is taken from a page's full path:
        // for atlas "a/" it is "a" inside the folder.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder, PageName(0)))!);
        Parallel.ForEach(Enumerable.Range(0, drawn.Length).GroupBy(i => places[i].Page), page =>
            Qoi.Write(Path.Combine(folder, PageName(page.Key)), Join([.. page.Select(i => (places[i], bitmaps[i]))], StepAt(scale))));
        var rows = new string[drawn.Length];
        for (var i = 0; i < drawn.Length; i++)
        {
            rows[i] = Row(PageName(places[i].Page), places[i], bitmaps[i], drawn[i]);
            // Bitmaps can go only now, since the pages are drawn from them and the row reads their
            // size.
            bitmaps[i].Dispose();
        }
        return rows;

        // For single pictures the page number is the index of the sprite and the file bears its
        // name; packed pages are numbered from 1 in the file name.
        string PageName(int page) => sprites[0].IsSingle
            ? $"{sprites[page].Atlas}{sprites[page].Name}@{scale}.qoi"
            : $"{sprites[0].Atlas}-{page + 1}@{scale}.qoi";
    }

    /// <summary>Small windows, which draw sprites at less than a fifth of their size, use the first scale only.</summary>
    static int StepAt(int scale) => 8 / scale;

    /// <summary>
    /// The page reaches to the furthest right and bottom edges of its parts, passed through ToStep
    /// with the step used for packing: 8 pixels at scale 1 and 4 at scale 2. Qoi.Write relies on
    /// the colour type chosen here, with red in the lowest byte.
    /// </summary>
    static SKBitmap Join(IReadOnlyList<(Packer.Place Place, SKBitmap Bitmap)> parts, int step)
    {
        var page = new SKBitmap(new SKImageInfo(
            Packer.ToStep(parts.Max(part => part.Place.X + part.Bitmap.Width), step), Packer.ToStep(parts.Max(part => part.Place.Y + part.Bitmap.Height), step),
            SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(page);
        canvas.Clear(SKColors.Transparent);
        foreach (var (place, bitmap) in parts)
            canvas.DrawBitmap(bitmap, place.X, place.Y, SKSamplingOptions.Default);
        return page;
    }

    /// <summary>
    /// Place and bitmap size are in pixels of the page, while the last two columns come from the
    /// picture and do not depend on the scale. The invariant culture keeps number formats the same
    /// on each machine.
    /// </summary>
    static string Row(string page, Packer.Place place, SKBitmap bitmap, Picture picture) => string.Create(CultureInfo.InvariantCulture,
        $"{page}\t{place.X}\t{place.Y}\t{bitmap.Width}\t{bitmap.Height}\t{picture.Slices.Left}\t{picture.Slices.Top}\t{picture.Slices.Right}\t{picture.Slices.Bottom}\t{picture.Width}\t{picture.Height}");
}
