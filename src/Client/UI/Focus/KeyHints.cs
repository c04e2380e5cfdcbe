namespace GameUI;

/// <summary>Tells which keys do what when the player has not touched any for a while.</summary>
public sealed class KeyHints : Component
{
    const float Patience = 5, FadeTime = .3f;

    public Group Group;

    protected override void OnEnabled() => Group.Alpha = 0;

    protected override void OnFrame() => Group.Alpha =
        Maths.MoveTowards(Group.Alpha, Input.Idle > Patience ? 1 : 0, Time.RealDelta / FadeTime);
}
