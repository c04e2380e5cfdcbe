namespace GameUI;

/// <summary>Shows the seal on the boss while no field is open.</summary>
public sealed class WorldBossSealShow : Component
{
    public SceneObject SealEffect;

    protected override void OnFrame()
    {
        if (Client.Ins)
            SealEffect.Active = Client.WorldBoss.GetCurrentField() is not { IsOpening: true };
    }
}
