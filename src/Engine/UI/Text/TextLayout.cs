namespace Engine;

/// <summary>Places the characters of a text; what <see cref="Text"/> draws from, open to widgets with pictures between the words.</summary>
public sealed class TextLayout
{
    /// <summary>Four vertices a character, clockwise from the upper left, and one closing quad.</summary>
    public List<Vertex> Vertices { get; } = [];
    public Vector2 Size { get; private set; }
    public int Lines { get; private set; }

    public bool Place(string text, in TextSettings settings) => throw new NotImplementedException();
}
