namespace GameUI;

/// <summary>A separator, such as a heading, between two lines of a list's cells.</summary>
public class SplitLine
{
    /// <summary>Where it begins on the list's content, up and right, with the room of earlier separators counted in.</summary>
    public Vector3 pos;

    /// <summary>The name of its template in UI/Item.</summary>
    public string obj = "";

    /// <summary>The text for the separator's cell, if its template has one.</summary>
    public string? data;

    /// <summary>The room that it takes along the list.</summary>
    public float height, width;
    public bool isShow = true;
}
