namespace GameClient;

/// <summary>The equipment slots of a hero, which are also the tabs of the handbook.</summary>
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
