namespace GameUI;

/// <summary>Shows a random one of these lines each time it is enabled.</summary>
public sealed class AnyLine : Component
{
    public string[] Lines = [];

    protected override void OnEnabled() => Object.Get<Text>()!.Value = Lines[RandomStream.Looks.Range(0, Lines.Length)];
}
