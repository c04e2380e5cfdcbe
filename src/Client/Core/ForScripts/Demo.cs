namespace GameClient;

/// <summary>An example of what templates can fill: values, lists, records.</summary>
public sealed class Demo : Component
{
    public int[] numbers = [];
    public List<string> texts = [];
    public List<Player> players = [];
}
