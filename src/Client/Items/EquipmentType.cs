namespace GameClient;

/// <summary>The places on a hero for equipment, and the tabs of the handbook.</summary>
public enum EquipmentType
{
    All,
    Ring,
    Necklace,
    Hat,
    Clothes,
    Belt,
    Shoes,
}
