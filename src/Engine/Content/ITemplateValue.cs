namespace Engine;

/// <summary>A value that templates write in a form of its own.</summary>
public interface ITemplateValue
{
    /// <exception cref="FormatException">The text means nothing.</exception>
    void Read(string text);
}
