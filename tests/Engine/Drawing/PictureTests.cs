namespace Tests;

public class PictureTests
{
    [Fact]
    public void Quick_pictures_come_lowest_row_first()
    {
        // Two by two: red, green, then blue twice, once as a run.
        byte[] file =
        [
            .. "qoif"u8, 0, 0, 0, 2, 0, 0, 0, 2, 4, 0,
            0xFE, 200, 0, 0, 0xFE, 0, 200, 0, 0xFE, 0, 0, 200, 0xC0,
            0, 0, 0, 0, 0, 0, 0, 1,
        ];
        var picture = Picture.Decode(file)!;

        Color32 red = new(200, 0, 0), green = new(0, 200, 0), blue = new(0, 0, 200);
        Assert.Equal([blue, blue, red, green], picture.Pixels[..4]);

        picture = Picture.Decode(file, withLevels: true)!;
        Assert.Equal((2, new Color32(50, 50, 100)), (picture.Levels, picture.Pixels[4]));
    }

    [Fact]
    public void What_is_no_picture_is_none()
    {
        Assert.Null(Texture.Decode([1, 2, 3]));
        Assert.Null(Texture.Decode([]));
    }
}
