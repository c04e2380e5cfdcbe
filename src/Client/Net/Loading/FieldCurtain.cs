namespace GameUI;

/// <summary>Hides the battlefield behind the panels while the next one loads.</summary>
public sealed class FieldCurtain : Component
{
    const float FadeSeconds = .15f;

    /// <summary>Seconds until the bell tells that the game goes on.</summary>
    const float Patience = .4f;

    public SceneObject bell;
    public Group group;

    float age;

    protected override void OnFrame()
    {
        var isLoading = LoadingBar.IsUnseen;
        age = isLoading ? age + Time.RealDelta : 0;
        bell.Active = age > Patience;
        group.Alpha = Maths.MoveTowards(group.Alpha, isLoading ? 1 : 0, Time.RealDelta / FadeSeconds);
    }
}
