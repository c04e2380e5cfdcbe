/*
 * Checks how resources are found, cached, loaded in the background and reported when broken, both
 * from loose files and from packs. Each test first writes its own small files with Write and then
 * asks Resources, Template or ResourcePack for them. Pack builds a zip in memory, so no pack file
 * is needed on disk.
 */
using System.IO.Compression;

namespace Tests;

public class ResourcesTest : ContentTest
{
    [Fact]
    public void FindsFilesInAnyLetterCase()
    {
        Write("Texts/Words.txt", "一,二");
        Write("UI/Item/HeroItem.xml", "<SampleItem/>");
        Assert.Equal("一,二", Resources.Load<string>("texts/words"));
        // The same file serves as text or bytes: two characters of three bytes each and a comma
        // make 7.
        Assert.Equal(7, Resources.Load<byte[]>("Texts/Words.txt")!.Length);
        Assert.True(Resources.Has("texts/WORDS"));
        // A bare name and a full path must lead to the same loaded object, not to two copies.
        Assert.Same(Resources.Load<SampleItem>("HeroItem"), Resources.Load<SceneObject>("ui/item/heroitem")!.Get<SampleItem>());
        Assert.Null(Resources.Load<SampleBoard>("HeroItem"));
        Assert.Null(Resources.Load<string>("nothing"));
        Assert.Null(Resources.Load<SceneObject>("nothing"));
    }

    [Fact]
    public void AnswersInALaterFrame()
    {
        Write("a.txt", "a");
        string? answer = null;
        var loading = Resources.LoadInBackground<string>("a");
        loading.Finished += result => answer = result;
        // Finished must not fire before a frame has run, or a handler added after the call could
        // miss it.
        Assert.Null(answer);
        Frames();
        Assert.True(loading.Done);
        Assert.Equal("a", answer);
    }

    [Fact]
    public void WhatIsInUseOutlivesTheCleaning()
    {
        Write("one.xml", "<SampleRecord/>");
        var record = Resources.Load<SampleRecord>("one");
        Resources.FreeUnused();
        Assert.Same(record, Resources.Load<SampleRecord>("one"));
    }

    [Fact]
    public void ABrokenTemplateIsReportedAndMissing()
    {
        Write("UI/Broken.xml", "<Nothing/>");
        Write("UI/Styles.xml", "<Styles>\n<Text name='big' size='x'/></Styles>");
        Assert.Null(Resources.Load<SceneObject>("UI/Broken"));
        Assert.Contains("UI/Broken.xml(1): There is no EngineObject of the name Nothing", TakeError());
        // Loading names only the template asked for; CheckAll goes on after a mistake and lists
        // both, with the line inside each file.
        Assert.Equal(["UI/Broken.xml(1): There is no EngineObject of the name Nothing", "UI/Styles.xml(2): \"x\" is no whole number"], Template.CheckAll());
    }

    [Fact]
    public void PacksHoldTheSameFiles()
    {
        Write("UI/Part.xml", "<SampleItem label='built in'/>");
        // The board lies in the pack but uses UI/Part from the built-in content, so a path in a
        // pack must also reach outside it.
        var pack = ResourcePack.Open(Pack(("UI/Dialog/Board.xml", "<SampleItem><use path='UI/Part' name='part'/></SampleItem>"), ("scenes/Cave.xml", "<Object/>")))!;
        Assert.Equal(["scenes/Cave.xml"], pack.Scenes);
        Assert.True(Scenes.CanLoad("cave"));
        var board = pack.Load<SceneObject>("Board")!;
        pack.Unload();
        Assert.False(Scenes.CanLoad("Cave"));
        // Unloading takes away the scenes and the pack itself, while an object loaded before lives
        // on with its child.
        Assert.True(board);
        Assert.False(pack);
        Assert.Equal("built in", board.Child("part")!.Get<SampleItem>()!.Label);
        Assert.Null(ResourcePack.Open([1, 2, 3]));
    }

    static byte[] Pack(params (string Path, string Text)[] files)
    {
        var bytes = new MemoryStream();
        // The zip's directory is written on disposal, so the archive must be closed before the
        // bytes are taken.
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create))
        {
            foreach (var (path, text) in files)
            {
                // An archive being created allows one open entry at a time, hence a writer that
                // closes in each round.
                using var writer = new StreamWriter(zip.CreateEntry(path).Open());
                writer.Write(text);
            }
        }
        return bytes.ToArray();
    }
}
