/*
 * Refreshes the strip at two rates: OnFrame writes the time whenever updateInterval seconds have
 * added up, while a repeating call to SetSystemInfo reads battery and network every StateInterval
 * seconds.
 */
namespace GameUI;

/// <summary>A strip with the time, the battery and the network.</summary>
public sealed class ShowSystemInfo : Component
{
    const float StateInterval = 3;

    public Text txtTime;
    public Text txtNetwork;
    public Slider sldPower;

    /// <summary>The bars of the signal strength, weakest first.</summary>
    public Image[] sprWifi = [];
    public SceneObject goWifi;
    public Color lowColor = Color.White.WithAlpha(.4f);
    public float updateInterval = 15;
    /// <summary>
    /// Equals the default updateInterval, so the first frame writes the time at once instead of 15
    /// seconds later.
    /// </summary>
    float markTime = 15;

    protected override void OnStarted()
    {
        // Drops a repetition that is already scheduled, so that two don't run side by side.
        Object.CancelCalls(this, nameof(SetSystemInfo));
        SetSystemInfo();
        Object.CallLater(this, nameof(SetSystemInfo), StateInterval, StateInterval);
    }

    protected override void OnFrame()
    {
        if (markTime < updateInterval)
        {
            markTime += Time.Delta;
            return;
        }
        markTime = 0;
        txtTime.Value = Client.System.NowTime.ToString("t");
    }

    public void SetSystemInfo()
    {
        sldPower.Value = SDKManager.GetBatteryPower();
        var wifi = SDKManager.IsWifi();
        goWifi.Active = wifi;
        txtNetwork.Value = wifi ? "" : SDKManager.GetNetworkName();
        if (!wifi)
            return;
        var level = SDKManager.GetWifiLevel();
        // With a level of 2 and 4 bars, indices 0 and 1 turn white and the others get lowColor.
        for (var i = 0; i < sprWifi.Length; i++)
            sprWifi[i].Color = i < level ? Color.White : lowColor;
    }
}
