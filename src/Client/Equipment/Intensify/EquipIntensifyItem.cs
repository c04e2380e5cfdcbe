/*
 * Ties a list entry to the intensify page currently shown, if any.
 */
namespace GameUI;

public sealed class EquipIntensifyItem : EquipPieceItem
{
    protected override EquipPiecePage? Page => IntensifyPage.Instance;
}
