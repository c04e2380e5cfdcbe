namespace GameUI;

/// <summary>Gives its text one of these lines, another each time it is shown.</summary>
public sealed class AnyLine : Component
{
    public string[] Lines = [];

    protected override void OnEnabled() => Object.Get<Text>()!.Value = Lines[RandomStream.Looks.Range(0, Lines.Length)];
}
