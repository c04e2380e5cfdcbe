/*
 * Checks the Text component: its preferred sizes, the triangles in its mesh, the typewriter that
 * reveals it and its answer to rebuilt glyph textures. NewText makes a label of 125 by 42, and
 * Refresh must run before the mesh is read. Effects put their quads into Mesh.Below, apart from
 * the characters' own. Only the typewriter test needs game time, which it advances with Frames.
 */
namespace Tests;

public class TextTests : GameTest
{
    static Text NewText(string value)
    {
        var text = SceneObject.NewRect("Text").Add<Text>();
        text.Rect.Size = new Vector2(125, 42);
        text.Value = value;
        return text;
    }

    [Fact]
    public void Preferred_sizes_are_right_as_soon_as_the_text_is_set()
    {
        var text = NewText("晓钟录");
        Assert.Equal((90, 42), (text.PreferredWidth, text.PreferredHeight));
        text.Value = "晓钟录的<color=red>故事</color>";
        // The width is that of all six characters on one line (6 * 30), while the height counts
        // the two lines that the box's width of 125 forces.
        Assert.Equal((180, 84), (text.PreferredWidth, text.PreferredHeight));
        text.Size = 20;
        Assert.Equal((120, 28), (text.PreferredWidth, text.PreferredHeight));
        // A width of 45 holds two characters of size 20, so six take three lines.
        Assert.Equal(3 * 28, text.HeightFor(45));
    }

    [Fact]
    public void The_mesh_has_six_vertices_a_character_whatever_lies_below_it()
    {
        const string value = "a <color=red>b</color>\n";
        var text = NewText(value);
        text.Object.Add<Outline>();
        text.Object.Add<Engine.Shadow>();
        text.Refresh();

        Assert.Equal(value.Length * 6, text.Mesh.Vertices.Count);
        var quad = text.Mesh.Vertices.Take(6).Select(vertex => (Vector2)vertex.Position).ToArray();
        // The six vertices are two triangles that share the diagonal from upper left (0 and 5) to
        // lower right (2 and 3).
        Assert.Equal((quad[2], quad[0]), (quad[3], quad[5]));
        Assert.True(quad[0].X < quad[1].X && quad[0].Y == quad[1].Y && quad[2].Y < quad[1].Y && quad[4].X == quad[0].X && quad[4].Y == quad[2].Y);

        // Two characters, each with a line round it and the line's shadow, which comes first.
        Assert.Equal(2 * 2 * 6, text.Mesh.Below.Count);
        // The first 12 vertices are the shadows of both characters, so index 12 begins the lines
        // round them.
        Assert.Equal(new Vector2(0, -2), (Vector2)(text.Mesh.Below[0].Position - text.Mesh.Below[12].Position));
        Assert.True(text.Mesh.Below[12].Position.X < quad[0].X);
    }

    [Fact]
    public void A_typewriter_shows_whole_characters_and_tells_only_its_own_end()
    {
        var text = NewText("晓<color=red>钟</color> 录");
        var typewriter = text.Object.Add<Typewriter>();
        var ends = 0;
        typewriter.Finished.Add(() => ends++);
        typewriter.CharactersPerSecond = 10;
        int Visible()
        {
            text.Refresh();
            return text.Mesh.Vertices.Chunk(6).Count(quad => quad[0].Position != quad[2].Position);
        }

        typewriter.Restart();
        Assert.Equal(0, Visible());
        // At ten characters a second, .15 s shows one whole character, .25 s two and .35 s three.
        // The space takes no time of its own, or the third would not be the end.
        Frames(1, .15f);
        Assert.Equal(1, Visible());
        Frames(1, .1f);
        Assert.Equal((2, true, 0), (Visible(), typewriter.Revealing, ends));
        Frames(1, .1f);
        Assert.Equal((3, false, 1), (Visible(), typewriter.Revealing, ends));

        typewriter.Restart();
        Frames(1, .15f);
        // Finish reveals everything without raising Finished, so the count stays at 1 even after
        // further frames.
        typewriter.Finish();
        Frames(5, .1f);
        Assert.Equal((3, false, 1), (Visible(), typewriter.Revealing, ends));
    }

    [Fact]
    public void New_glyph_textures_make_visible_texts_anew()
    {
        var text = NewText("晓钟录");
        text.Refresh();
        var width = text.Mesh.Vertices[1].Position.X - text.Mesh.Vertices[0].Position.X;
        var told = 0;
        Font.Rebuilt += _ => told++;
        Font.PixelsPerUnit = 2;
        text.Refresh();
        Assert.True(told > 0);
        Assert.Equal(width, text.Mesh.Vertices[1].Position.X - text.Mesh.Vertices[0].Position.X, 1f);
        // With two pixels to a unit, a sharp left edge may lie on a half unit but nowhere between.
        Assert.Equal(0, text.Mesh.Vertices[0].Position.X * 2 % 1);
    }
}
