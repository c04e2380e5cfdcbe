namespace Engine;

readonly record struct TemplateAttribute(string Name, string Value, int Line, TemplateOrigin Origin)
{
    /// <summary>"size" means the rectangle with two numbers, with one the component's own size, such as a text's.</summary>
    public bool IsRectSize => Name == "size" && Value.AsSpan().Trim().Count(' ') == 1;

    public bool Replaces(TemplateAttribute other) => Name switch
    {
        "size" => other.Name == "size" && IsRectSize == other.IsRectSize,
        "area" => other.Name is "area" or "at",
        "at" => other.Name is "area" or "at",
        _ => Name == other.Name,
    };
}
