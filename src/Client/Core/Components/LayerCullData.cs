namespace QarnUtility;

/// <summary>How far a camera sees the objects of a layer.</summary>
public struct LayerCullData
{
    public int Layer;
    public int Distance;
}
