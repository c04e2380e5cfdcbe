namespace GameClient;

/// <summary>One bag slot with its part of a stack.</summary>
/// <param name="_grid">The slot's index in the list.</param>
/// <param name="_parame">The zero-based part of the stack.</param>
public class GridBagItemInfo(BagItemInfo _info, int _grid, int _parame)
{
    public readonly BagItemInfo BagItemInfo = _info;
    public readonly int parame = _parame;

    public int Grid => _grid;
    public long Index => BagItemInfo.Index;
    public ItemData Data => BagItemInfo.Data;
    public int Amount => Math.Min(BagItemInfo.Amount - Data.MaxAmount * parame, Data.MaxAmount);
}
