namespace Engine;

readonly record struct TemplateAttribute(string Name, string Value, int Line, TemplateOrigin Origin)
{
    /// <summary>With two numbers "size" sets the rectangle; with one it sets the component's own size, such as a font size.</summary>
    public bool IsRectSize => Name == "size" && Value.AsSpan().Trim().Count(' ') == 1;

    public string[] Words => Value.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);

    public bool Replaces(TemplateAttribute other) => Name switch
    {
        "size" => other.Name == "size" && IsRectSize == other.IsRectSize,
        "area" or "at" => other.Name is "area" or "at",
        _ => Name == other.Name,
    };

    public TemplateException Mistake(string text) => new(Origin.File, Line, text);

    /// <exception cref="TemplateException">The value is wrong.</exception>
    public T Read<T>(Func<string, T> parse)
    {
        try
        {
            return parse(Value);
        }
        catch (FormatException e)
        {
            throw Mistake(e.Message);
        }
    }

    public T Read<T>() => Read(text => (T)TemplateValues.Parse(text, typeof(T), null)!);
}
