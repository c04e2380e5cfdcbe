namespace QarnUtility;

/// <summary>Sets the game's frame rate.</summary>
public sealed class CommonPlayerSetting : Component
{
    public int targetFrameRate = 60;

    protected override void OnCreated() => App.FrameRate = targetFrameRate;
}
