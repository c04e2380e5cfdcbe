namespace GameUI;

/// <summary>Particles that show one frame of their sprite sheet, such as the number of the level that was reached.</summary>
public sealed class EquipUpgradeEffect : Component
{
    const int NoFrame = -1;

    public Particles texture;
    public int Index;

    protected override void OnEnabled() => texture.SheetFrame = Index;
    protected override void OnDisabled() => texture.SheetFrame = NoFrame;

    public void UpdateInfo(int index)
    {
        texture.SheetFrame = Index = index;
        Object.Active = true;
    }
}
