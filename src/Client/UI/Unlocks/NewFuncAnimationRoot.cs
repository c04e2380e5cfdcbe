namespace GameUI;

/// <summary>Knows the entries of the main menu, for the flight of new ones.</summary>
public sealed class NewFuncAnimationRoot : Component
{
    public static NewFuncAnimationRoot? instance { get; private set; }

    public List<FunctionName> Funcs = [];

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed()
    {
        if (instance == this)
            instance = null;
    }
}
