namespace QarnUtility;

/// <summary>Sets a draw distance per layer for the camera on its object.</summary>
public sealed class CameraLayerCull : Singleton<CameraLayerCull>
{
    /// <summary>Multiplies all distances.</summary>
    public static float Bias = 1;

    public LayerCullData[] LayerCull = [];

    protected override void OnStarted() => SetData();

    public void SetData()
    {
        var distances = new float[32];
        foreach (var data in LayerCull)
            distances[data.Layer] = data.Distance * Bias;
        Object.Get<Camera>()!.LayerDistances = distances;
    }
}
