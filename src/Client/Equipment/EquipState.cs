namespace GameClient;

/// <summary>The state of a hero's equipment slot.</summary>
public enum EquipState
{
    NotHave,
    RequireLevel,
    CanEquip,
    Equiped,
    CanUpgrade,
    CanReplaced,
}
