/*
 * Tests how sprites, fonts and web pictures are found, and what mesh a clipped image gets. The
 * tests that need files write them below App.DataFolder first and then let the client load them.
 * Errors that a test provokes are fetched with TakeError, right after the call that caused them.
 */
using GameClient;
using ZorvPlugin.UI;

namespace Tests;

public class AtlasTests : ClientTest
{
    [Fact]
    public void Sprites_of_the_update_atlas_go_before_all_others()
    {
        // Kept to the end, where the very same object must come back.
        var coin = AtlasManager.GetSprite("Icon_UI_Coin")!;
        Assert.Equal("Icon_UI_Coin", coin.Name);

        var update = Path.Combine(App.DataFolder, "Update");
        Directory.CreateDirectory(update);
        // The usings close in reverse order, the entry before the archive, and both before the
        // folder is read; otherwise the pack would be incomplete.
        using (var pack = System.IO.Compression.ZipFile.Open(Path.Combine(update, "Atlas_!_UI_Atlas_Update"), System.IO.Compression.ZipArchiveMode.Create))
        using (var list = new StreamWriter(pack.CreateEntry("UI_Atlas_Update.xml").Open()))
            list.Write("""<AtlasData atlasName="UI_Atlas_Update"><AtlasData.spriteList><SpriteInfo spriteName="Icon_UI_Coin" sprite="Icon_UI_Diamond" /></AtlasData.spriteList></AtlasData>""");
        ZorvPlugin.Update.ResManager.Ins.ReadDownloadDir();

        AtlasManager.Init();
        // The pack lists the coin's name with the diamond's sprite, so the diamond proves that the
        // update answered. It does so even for an atlas that doesn't exist, which without the
        // update gives null.
        Assert.Equal("Icon_UI_Diamond", AtlasManager.GetSprite("No_Such_Atlas", "Icon_UI_Coin")!.Name);
        AtlasManager.Reset();
        Assert.Same(coin, AtlasManager.GetSprite("Icon_UI_Coin"));
    }

    [Fact]
    public void What_is_missing_is_told()
    {
        Assert.Null(AtlasManager.GetSprite("No_Such_Atlas", "Icon_UI_Coin"));
        Assert.Equal("获取Atlas：No_Such_Atlas失败！", TakeError());
        Assert.Null(AtlasManager.GetSprite("no sprite"));
        // Asked without an atlas, the message names UI_Atlas_Menu.
        Assert.Equal("Sprite is not found：UI_Atlas_Menu, no sprite", TakeError());
        Assert.Null(AtlasManager.GetTextureNotAtlas("Nowhere", "nothing"));
        Assert.StartsWith("未找到Atlas：Nowhere/nothing\n", TakeError());
        Assert.Null(FontManager.GetFont("no font"));
        Assert.Equal("获取Font：no font失败！", TakeError());
    }

    [Fact]
    public void Pictures_from_the_web_stay_on_this_machine()
    {
        var file = Path.Combine(App.DataFolder, "picture.png");
        using (var bitmap = new SkiaSharp.SKBitmap(3, 2))
        using (var png = File.Create(file))
            bitmap.Encode(png, SkiaSharp.SKEncodedImageFormat.Png, 100);
        var copies = Path.Combine(App.DataFolder, "pictures/");

        // The first load leaves a copy in the folder. As the source is then deleted, the second
        // can only succeed from that copy.
        new DownloadTexture(copies, "file://" + file).Load();
        File.Delete(file);
        var again = new DownloadTexture(copies, "file://" + file);
        again.Load();
        // Unequal sides would show width and height being swapped.
        Assert.Equal((3, 2), (again.Pic!.Width, again.Pic.Height));

        var called = false;
        var none = new DownloadTexture(copies, "");
        none.LoadAsync(() => called = true);
        // Without an address the callback still runs, before this line is reached, and there is no
        // picture.
        Assert.True(called && !none.Pic);
    }

    [Fact]
    public void Two_corners_of_an_image_are_cut_off()
    {
        var image = SceneObject.NewRect("Image").Add<Image>();
        image.Rect.Size = new(80, 40);
        image.Object.Add<ClipImageEffect>();
        var canvas = SceneObject.NewRect("Canvas").Add<Canvas>();
        image.Place.SetParent(canvas.Place, keepWorld: false);
        // The mesh is read only after a frame has run with the image below a canvas.
        Frames();

        var area = image.Rect.Area;
        // Positions are taken from the corner of the area, and a set makes their order and repeats
        // irrelevant.
        var points = image.Mesh.Vertices.Select(vertex => (vertex.Position.X - area.X, vertex.Position.Y - area.Y)).ToHashSet();
        Assert.Equal(12, image.Mesh.Vertices.Count);
        // Of the 80 by 40 area, the corners (0, 0) and (80, 40) are missing. Each is replaced by
        // two points, 20 along the width and 10 along the height: (20, 0) and (0, 10), (60, 40)
        // and (80, 30).
        Assert.Equal([(0, 10), (0, 40), (60, 40), (20, 0), (80, 30), (80, 0)], points);
    }
}
