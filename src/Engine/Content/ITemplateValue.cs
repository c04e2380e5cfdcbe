namespace Engine;

/// <summary>A value that parses its own text form in templates.</summary>
public interface ITemplateValue
{
    /// <exception cref="FormatException">The text is not a valid value.</exception>
    void Read(string text);
}
