namespace Game;

/// <summary>The scene's pointer to enemies outside the picture. It stays switched off.</summary>
public class GUIEnemyIndicator : Singleton<GUIEnemyIndicator>
{
    public static bool isTargetVisible(Vector3 p) => UIFollowTarget.isTargetVisible(p);

    protected override void OnEnabled() => Object.Active = false;
}
