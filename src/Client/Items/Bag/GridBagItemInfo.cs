namespace GameClient;

/// <summary>A room of a bag, with its part of a stack.</summary>
/// <param name="_grid">The room's place in the list.</param>
/// <param name="_parame">Which part of the stack it is, from 0.</param>
public class GridBagItemInfo(BagItemInfo _info, int _grid, int _parame)
{
    public readonly BagItemInfo BagItemInfo = _info;
    public readonly int parame = _parame;

    public int Grid => _grid;
    public long Index => BagItemInfo.Index;
    public ItemData Data => BagItemInfo.Data;
    public int Amount => Math.Min(BagItemInfo.Amount - Data.MaxAmount * parame, Data.MaxAmount);
}
