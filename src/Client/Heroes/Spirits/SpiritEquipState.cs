/*
 * The answers of SpiritInfo.GetEquipState, which tests Equiped, then NotHave, then RequireLevel.
 */
namespace GameClient;

public enum SpiritEquipState
{
    NotHave,
    RequireLevel,
    CanEquip,
    Equiped,
}
