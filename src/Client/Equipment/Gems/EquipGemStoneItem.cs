/*
 * Links a piece's list cell to the current GemStonePage, if any.
 */
namespace GameUI;

public sealed class EquipGemStoneItem : EquipPieceItem
{
    protected override EquipPiecePage? Page => GemStonePage.Instance;
}
