namespace GameUI;

/// <summary>Lists the entries of the main screen for the unlock animation.</summary>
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
