namespace GameClient;

/// <summary>A designer's note on an object.</summary>
public sealed class Memo : Component
{
    public string Title = "", Content = "";
}
