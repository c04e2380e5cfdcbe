/*
 * Checks how Resources finds, caches and frees content, and how ResourcePack does the same from a
 * zip archive in memory. Files are written to the test's own folder, then asked for by path or
 * bare name in varying letter case. What cannot be found or read comes back as null, and a broken
 * template is also reported as an error.
 */
using System.IO.Compression;

namespace Tests;

public class ResourcesTests : ContentTest
{
    [Fact]
    public void Finds_files_in_any_letter_case()
    {
        Write("Texts/Words.txt", "一,二");
        Write("UI/Item/HeroItem.xml", "<SampleItem/>");
        Assert.Equal("一,二", Resources.Load<string>("texts/words"));
        // The two characters take three bytes each in UTF-8 and the comma one, which makes 7.
        Assert.Equal(7, Resources.Load<byte[]>("Texts/Words.txt")!.Length);
        Assert.True(Resources.Has("texts/WORDS"));
        // The bare file name and the full path lead to the same loaded template, so a component
        // can be compared by reference.
        Assert.Same(Resources.Load<SampleItem>("HeroItem"), Resources.Load<SceneObject>("ui/item/heroitem")!.Get<SampleItem>());
        Assert.Null(Resources.Load<SampleBoard>("HeroItem"));
        Assert.Null(Resources.Load<string>("nothing"));
        Assert.Null(Resources.Load<SceneObject>("nothing"));
    }

    [Fact]
    public void Finds_sprites_in_any_letter_case()
    {
        // Tabs part the columns, and the first one is the name under which the sprite is found.
        Write("sprites/sprites@1.tsv", "Icon_Coin\tpage.qoi\t0\t0\t1\t1\t0\t0\t0\t0\t1\t1\n");
        File.WriteAllBytes(Path.Combine(Folder, "sprites/page.qoi"), [.. "qoif"u8, 0, 0, 0, 1, 0, 0, 0, 1, 4, 0]);
        Assert.Equal("Icon_Coin", Resources.Load<Sprite>("icon_coin")?.Name);
    }

    [Fact]
    public void Answers_in_a_later_frame()
    {
        Write("a.txt", "a");
        string? answer = null;
        var loading = Resources.LoadInBackground<string>("a");
        // The handler is attached after loading has begun and still gets the answer, because that
        // comes with a later frame.
        loading.Finished += result => answer = result;
        Assert.Null(answer);
        Frames();
        Assert.True(loading.Done);
        Assert.Equal("a", answer);
    }

    [Fact]
    public void What_is_in_use_outlives_the_cleaning()
    {
        Write("one.xml", "<SampleRecord/>");
        var record = Resources.Load<SampleRecord>("one");
        // The local variable still refers to the record here, and the Assert after it keeps it in
        // use.
        Resources.FreeUnused();
        Assert.Same(record, Resources.Load<SampleRecord>("one"));
    }

    [Fact]
    public void A_broken_template_is_reported_and_missing()
    {
        Write("UI/Broken.xml", "<Nothing/>");
        Write("UI/Styles.xml", "<Styles>\n<Text name='big' size='x'/></Styles>");
        Assert.Null(Resources.Load<SceneObject>("UI/Broken"));
        Assert.Contains("UI/Broken.xml(1): There is no EngineObject of the name Nothing", TakeError());
        // CheckAll goes through the templates and the style sheet and returns the mistakes instead
        // of stopping at the first one.
        Assert.Equal(["UI/Broken.xml(1): There is no EngineObject of the name Nothing", "UI/Styles.xml(2): \"x\" is no whole number"], Template.CheckAll());
    }

    [Fact]
    public void Packs_hold_the_same_files()
    {
        Write("UI/Part.xml", "<SampleItem label='built in'/>");
        // The board in the pack uses UI/Part, which lies in the content folder and not in the
        // pack, so a pack's templates must be able to reach both.
        var pack = ResourcePack.Open(Pack(("UI/Dialog/Board.xml", "<SampleItem><use path='UI/Part' name='part'/></SampleItem>"), ("scenes/Cave.xml", "<Object/>")))!;
        Assert.Equal(["scenes/Cave.xml"], pack.Scenes);
        Assert.True(Scenes.CanLoad("cave"));
        var board = pack.Load<SceneObject>("Board")!;
        // Unloading takes the pack's scenes away, but the board already loaded from it must live
        // on.
        pack.Unload();
        Assert.False(Scenes.CanLoad("Cave"));
        Assert.True(board);
        Assert.False(pack);
        Assert.Equal("built in", board.Child("part")!.Get<SampleItem>()!.Label);
        Assert.Null(ResourcePack.Open([1, 2, 3]));
    }

    static byte[] Pack(params (string Path, string Text)[] files)
    {
        var bytes = new MemoryStream();
        // The archive writes its directory when it is disposed, so the block must end before the
        // bytes are taken.
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create))
        {
            foreach (var (path, text) in files)
            {
                // Disposed at the end of each round, because an archive being created allows one
                // open entry at a time.
                using var writer = new StreamWriter(zip.CreateEntry(path).Open());
                writer.Write(text);
            }
        }
        return bytes.ToArray();
    }
}
