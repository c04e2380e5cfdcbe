/*
 * Fills the window around the game's screen with a darkened picture. Draw clears the window,
 * scales the picture to cover it and passes up to four strips through Add into one shared batch,
 * which it draws at the end.
 */
namespace Engine;

/// <summary>The picture beside the game's own, in a window of another shape.</summary>
static class Surround
{
    static readonly Color shade = new(.62f, .62f, .68f);
    static readonly Batch batch = new();

    /// <param name="screen">The part of the window that the game draws.</param>
    /// <param name="picture">Covers the whole window; without it the rest is black.</param>
    public static void Draw(in Target window, in Target screen, Sprite? picture)
    {
        window.Clear(ClearMode.Color, Color.Black);
        if (picture is null)
            return;
        batch.Begin(null);
        // The larger ratio leaves no gaps: a 1000 x 1000 picture in a 2000 x 1000 window is scaled
        // by 2 and loses 500 pixels at both top and bottom.
        var scale = MathF.Max(window.Width / picture.Size.X, window.Height / picture.Size.Y);
        var cover = new Rect(
            (window.Width - scale * picture.Size.X) / 2, (window.Height - scale * picture.Size.Y) / 2, scale * picture.Size.X, scale * picture.Size.Y);
        var (left, bottom) = (screen.X - window.X, screen.Y - window.Y);
        var (right, top) = (left + screen.Width, bottom + screen.Height);
        // The side strips take the full height and the other two only the screen's width, so none
        // overlap.
        Add(new(0, 0, left, window.Height), cover, picture);
        Add(new(right, 0, window.Width - right, window.Height), cover, picture);
        Add(new(left, 0, screen.Width, bottom), cover, picture);
        Add(new(left, top, screen.Width, window.Height - top), cover, picture);
        batch.Draw(Matrix.Orthographic(0, window.Width, 0, window.Height, -1000, 1000), window);
    }

    /// <summary>
    /// Skips a strip without area, as when the screen touches that edge of the window.
    /// </summary>
    static void Add(Rect area, Rect cover, Sprite picture)
    {
        if (area.Width <= 0 || area.Height <= 0)
            return;
        Vertex upperLeft = At(area.X, area.Top), upperRight = At(area.Right, area.Top), lowerRight = At(area.Right, area.Y), lowerLeft = At(area.X, area.Y);
        batch.Add([upperLeft, upperRight, lowerRight, lowerRight, lowerLeft, upperLeft], Matrix.Identity, 1, picture.Texture, null);

        Vertex At(float x, float y) => new()
        {
            Position = new(x, y),
            UV = new(picture.UV.X + (x - cover.X) / cover.Width * picture.UV.Width, picture.UV.Y + (y - cover.Y) / cover.Height * picture.UV.Height),
            Color = shade,
        };
    }
}
