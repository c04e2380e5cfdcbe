/*
 * Checks the meshes that Image builds, by their vertices and not by pixels. Fill makes an image of
 * a given size, lets the test set it up, runs a frame so that the mesh is built, and returns its
 * vertices. The tests then look at bounds, distinct coordinates, areas or counts, which tell how a
 * sprite was stretched, cut or repeated.
 */
namespace Tests;

public sealed class ImageTests : InterfaceTest
{
    static readonly Sprite sprite = new() { Size = new Vector2(100, 50), UV = new Rect(0, 0, 1, 1) };
    static readonly Sprite sliced = new() { Size = new Vector2(100, 100), UV = new Rect(0, 0, 1, 1), Left = 20, Right = 30, Top = 10, Bottom = 40 };

    /// <summary>
    /// Solid puts the pivot in the lower left corner, so mesh positions run from 0 to the width and
    /// height.
    /// </summary>
    List<Vertex> Fill(float width, float height, Action<Image> set)
    {
        var image = Solid(0, 0, width, height).Get<Image>()!;
        set(image);
        Frames();
        return image.Mesh.Vertices;
    }

    /// <summary>
    /// No sprite is set here, and the whole rectangle is still drawn. A colour part of .5 is 127.5
    /// of 255 and rounds up to 128.
    /// </summary>
    [Fact]
    public void A_plain_image_has_six_vertices_clockwise_from_the_lower_left()
    {
        var vertices = Fill(10, 20, image => image.Color = new Color(1, .5f, 0, .5f));
        Assert.Equal([new(0, 0), new(0, 20), new(10, 20), new(10, 20), new(10, 0), new(0, 0)], vertices.Select(v => (Vector2)v.Position));
        Assert.Equal([new(0, 0), new(0, 1), new(1, 1), new(1, 1), new(1, 0), new(0, 0)], vertices.Select(v => v.UV));
        Assert.All(vertices, v => Assert.Equal(new Color32(255, 128, 0, 128), v.Color));
    }

    /// <summary>
    /// Assigning null differs from never assigning a sprite, which gives the six vertices above.
    /// </summary>
    [Fact]
    public void Nothing_is_shown_in_place_of_a_picture_that_is_missing() => Assert.Empty(Fill(10, 20, image => image.Sprite = null));

    /// <summary>
    /// Margins of 20 + 30 fit into 200 unchanged. In a width of 25 they shrink by half to 10 and
    /// 15; in a height of 10, the 40 + 10 become 8 and 2. The middle strip then has no room and
    /// gets no vertices, while the texture is still cut at the same places.
    /// </summary>
    [Theory]
    [InlineData(200, 200, new float[] { 0, 20, 170, 200 }, new float[] { 0, 40, 190, 200 })]
    [InlineData(25, 200, new float[] { 0, 10, 25 }, new float[] { 0, 40, 190, 200 })]
    [InlineData(200, 10, new float[] { 0, 20, 170, 200 }, new float[] { 0, 8, 10 })]
    public void Margins_keep_their_size_and_shrink_only_where_there_is_no_room(float width, float height, float[] x, float[] y)
    {
        var vertices = Fill(width, height, image => image.Sprite = sliced);
        Assert.Equal((x.Length - 1) * (y.Length - 1) * 6, vertices.Count);
        Assert.Equal(x, vertices.Select(v => v.Position.X).Distinct().Order());
        Assert.Equal(y, vertices.Select(v => v.Position.Y).Distinct().Order());
        Assert.Equal([0, .2f, .7f, 1], vertices.Select(v => v.UV.X).Distinct().Order());
    }

    /// <summary>
    /// With margins only left and right, the sprite scales with its height, so 140 × 100 gives the
    /// same coordinates as 70 × 50. The part shown is the centre of the middle, .35 to .55 of the
    /// texture. At 200 × 50 the middle has 150 units for its 50 and is stretched whole.
    /// </summary>
    [Theory]
    [InlineData(70, 50, new float[] { 0, .2f, .35f, .55f, .7f, 1 })] // 20 of the middle's 50
    [InlineData(140, 100, new float[] { 0, .2f, .35f, .55f, .7f, 1 })]
    [InlineData(200, 50, new float[] { 0, .2f, .7f, 1 })]
    public void A_short_bar_shows_a_part_of_its_middle(float width, float height, float[] u)
    {
        var bar = new Sprite { Size = new Vector2(100, 50), UV = new Rect(0, 0, 1, 1), Left = 20, Right = 30 };
        Assert.Equal(u, Fill(width, height, image => image.Sprite = bar).Select(v => MathF.Round(v.UV.X, 3)).Distinct().Order());
        Assert.Equal([0, 1], Fill(width, height, image => image.Sprite = sprite).Select(v => v.UV.X).Distinct().Order());
    }

    /// <summary>
    /// The third tile has 50 of its 100 units left, so its texture ends at .5.
    /// </summary>
    [Fact]
    public void Tiles_repeat_from_the_lower_left_and_are_cut_at_the_end()
    {
        var vertices = Fill(250, 50, image => (image.Sprite, image.Mode) = (sprite, ImageMode.Tiled));
        Assert.Equal([0, 100, 200, 250], vertices.Select(v => v.Position.X).Distinct().Order());
        Assert.Equal(.5f, vertices.Last(v => v.Position.X == 250).UV.X);
    }

    /// <summary>
    /// The picture is cut, not squeezed: a quarter from the right covers 75 to 100 and shows the
    /// texture from .75 to 1.
    /// </summary>
    [Theory]
    [InlineData(FillMode.LeftToRight, 0, 0, 25, 50, 0, .25f)]
    [InlineData(FillMode.RightToLeft, 75, 0, 100, 50, .75f, 1)]
    [InlineData(FillMode.BottomToTop, 0, 0, 100, 12.5f, 0, 1)]
    [InlineData(FillMode.TopToBottom, 0, 37.5f, 100, 50, 0, 1)]
    public void Fills_along_a_line(FillMode mode, float left, float bottom, float right, float top, float uvLeft, float uvRight)
    {
        var vertices = Fill(100, 50, image => (image.Sprite, image.Mode, image.FillMode, image.FillAmount) = (sprite, ImageMode.Filled, mode, .25f));
        Assert.Equal((left, bottom, right, top), (vertices.Min(v => v.Position.X), vertices.Min(v => v.Position.Y), vertices.Max(v => v.Position.X), vertices.Max(v => v.Position.Y)));
        Assert.Equal((uvLeft, uvRight), (vertices.Min(v => v.UV.X), vertices.Max(v => v.UV.X)));
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(false, .1f)]
    [InlineData(false, .125f)]
    [InlineData(false, .6f)]
    [InlineData(false, 1)]
    [InlineData(true, 1)]
    [InlineData(true, .5f)]
    public void Fills_a_circle_clockwise_from_the_top(bool round, float part)
    {
        var vertices = Fill(100, 100, image =>
            (image.Sprite, image.Mode, image.FillMode, image.FillAmount, image.Round) = (sprite, ImageMode.Filled, FillMode.Circle, part, round));
        float area = 0;
        for (var i = 0; i < vertices.Count; i += 3)
        {
            Vector2 a = vertices[i].Position, b = vertices[i + 1].Position, c = vertices[i + 2].Position;
            // Twice the area of the triangle, positive when its corners run clockwise. The small
            // tolerance lets flat triangles pass.
            var doubled = (c.X - a.X) * (b.Y - a.Y) - (b.X - a.X) * (c.Y - a.Y);
            Assert.True(doubled >= -.01f);
            area += doubled / 2;
        }
        // Equal angles are not equal areas in a square, but eighths and halves are.
        if (round)
            Assert.InRange(area, MathF.PI * 2500 * part * .98f, MathF.PI * 2500 * part);
        else if (part is 0 or .125f or 1)
            Assert.Equal(part * 10000, area, .1f);
        // A tenth of a turn is 36°, less than a quarter, so the wedge must stay in the upper right
        // quarter.
        if (!round && part == .1f)
            Assert.All(vertices, v => Assert.True(v.Position.X >= 49.99f && v.Position.Y >= 49.99f));
    }

    /// <summary>
    /// A sprite of 100 × 50 stays 50 high in the square and is centred, from 25 to 75.
    /// </summary>
    [Fact]
    public void Keeps_the_proportions_of_its_sprite()
    {
        var vertices = Fill(100, 100, image => (image.Sprite, image.KeepAspect) = (sprite, true));
        Assert.Equal((0, 25, 100, 75), (vertices.Min(v => v.Position.X), vertices.Min(v => v.Position.Y), vertices.Max(v => v.Position.X), vertices.Max(v => v.Position.Y)));
    }

    sealed class Doubling : Component, IMeshEffect
    {
        public void Change(WidgetMesh mesh)
        {
            // Walks a copy, because a list must not grow while it is enumerated.
            foreach (var vertex in mesh.Vertices.ToArray())
                mesh.Add(vertex);
        }
    }

    /// <summary>
    /// Six vertices doubled once are 12; a second pass over the same mesh would give 24. Index 11
    /// is an added copy, so its red shows that the effect ran again on the new mesh.
    /// </summary>
    [Fact]
    public void Effects_change_each_new_mesh_once()
    {
        var image = Solid(0, 0, 10, 10).Get<Image>()!;
        image.Object.Add<Doubling>();
        Frames(3);
        Assert.Equal(12, image.Mesh.Vertices.Count);
        image.Color = Color.Red;
        Frames(3);
        Assert.Equal(12, image.Mesh.Vertices.Count);
        Assert.Equal<Color32>(Color.Red, image.Mesh.Vertices[11].Color);
    }
}
