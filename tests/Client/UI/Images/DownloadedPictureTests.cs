/*
 * Writes one-pixel-high pictures whose width tells them apart, then checks by width which one a
 * lookup or a load delivers. The first test sets a downloaded atlas against a local one, the
 * second loads a picture again after its source is gone.
 */
using SkiaSharp;
using ZorvPlugin.UI;

namespace Tests;

public class DownloadedPictureTests : DownloadTest
{
    static byte[] Picture(int width)
    {
        using var bitmap = new SKBitmap(width, 1);
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    static string Atlas(string sprite) =>
        $"""<AtlasData><AtlasData.spriteList><SpriteInfo spriteName="coin" sprite="{sprite}" /></AtlasData.spriteList></AtlasData>""";

    [Fact]
    public void Sprites_of_the_update_atlas_go_before_all_others()
    {
        File.WriteAllBytes(Path.Combine(Folder, "old.png"), Picture(1));
        File.WriteAllBytes(Path.Combine(Folder, "new.png"), Picture(2));
        Write("Atlas/Coins.xml", Atlas("old"));
        DownloadSigned("Atlas_!_UI_Atlas_Update", Pack("UI_Atlas_Update.xml", Atlas("new")));

        AtlasManager.Init();
        Assert.Equal(2, AtlasManager.GetSprite("Coins", "coin")!.Size.X);
        // The downloaded atlas answers even for an atlas name that does not exist.
        Assert.Equal(2, AtlasManager.GetSprite("No_Such_Atlas", "coin")!.Size.X);
        AtlasManager.Reset();
        // After Reset the same lookup falls back to the local atlas, whose coin is 1 wide.
        Assert.Equal(1, AtlasManager.GetSprite("Coins", "coin")!.Size.X);
    }

    [Fact]
    public void Pictures_from_the_web_stay_on_this_machine()
    {
        var file = Path.Combine(App.DataFolder, "picture.png");
        const string copies = "pictures/";
        File.WriteAllBytes(file, Picture(3));
        new DownloadTexture(copies, "file://" + file).Load();
        File.Delete(file);

        // The source is deleted by now, so this load can succeed only from the copy kept by the
        // first one.
        var again = new DownloadTexture(copies, "file://" + file);
        again.Load();
        Assert.Equal(3, again.Pic!.Width);

        var called = false;
        var none = new DownloadTexture(copies, "");
        none.LoadAsync(() => called = true);
        // An empty address still runs the callback, before LoadAsync returns, so a caller is not
        // left waiting.
        Assert.True(called && !none.Pic);
    }
}
