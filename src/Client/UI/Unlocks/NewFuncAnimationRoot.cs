namespace GameUI;

/// <summary>Lists the entries of the main screen for the unlock animation.</summary>
public sealed class NewFuncAnimationRoot : Singleton<NewFuncAnimationRoot>
{
    public List<FunctionName> Funcs = [];
}
