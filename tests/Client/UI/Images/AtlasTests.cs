/*
 * Checks what failed lookups of atlases, sprites, textures and fonts return and which message they
 * leave, and then the mesh that ClipImageEffect gives an image.
 */
using ZorvPlugin.UI;

namespace Tests;

public class AtlasTests : ClientTest
{
    [Fact]
    public void What_is_missing_is_told()
    {
        Assert.Equal("Icon_UI_Coin", AtlasManager.GetSprite("Icon_UI_Coin")!.Name);
        Assert.Null(AtlasManager.GetSprite("No_Such_Atlas", "Icon_UI_Coin"));
        Assert.Equal("获取Atlas：No_Such_Atlas失败！", TakeError());
        Assert.Null(AtlasManager.GetSprite("no sprite"));
        // A lookup by sprite name alone names UI_Atlas_Menu as the atlas it searched.
        Assert.Equal("Sprite is not found：UI_Atlas_Menu, no sprite", TakeError());
        Assert.Null(AtlasManager.GetTextureNotAtlas("Nowhere", "nothing"));
        Assert.StartsWith("未找到Atlas：Nowhere/nothing\n", TakeError());
        if (FontManager.GetFont("no font") is null) // A Chinese system has a substitute for each font.
            Assert.Equal("获取Font：no font失败！", TakeError());
    }

    [Fact]
    public void Two_corners_of_an_image_are_cut_off()
    {
        var image = SceneObject.NewRect("Image").Add<Image>();
        image.Rect.Size = new(80, 40);
        image.Object.Add<ClipImageEffect>();
        var canvas = SceneObject.NewRect("Canvas").Add<Canvas>();
        image.Place.SetParent(canvas.Place, keepWorld: false);
        Frames();

        var area = image.Rect.Area;
        // Positions are taken from the corner of the area, so the place of the image on the canvas
        // does not matter. The set merges the 12 vertices into 6 points. The corners (0, 0) and
        // (80, 40) are gone, each cut 20 across and 10 up, a quarter of each side.
        var points = image.Mesh.Vertices.Select(vertex => (vertex.Position.X - area.X, vertex.Position.Y - area.Y)).ToHashSet();
        Assert.Equal(12, image.Mesh.Vertices.Count);
        Assert.Equal([(0, 10), (0, 40), (60, 40), (20, 0), (80, 30), (80, 0)], points);
    }
}
