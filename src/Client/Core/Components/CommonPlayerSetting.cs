namespace QarnUtility;

/// <summary>How fast the first scene wants the game to run.</summary>
public sealed class CommonPlayerSetting : Component
{
    public int targetFrameRate = 60;

    protected override void OnCreated() => App.FrameRate = targetFrameRate;
}
