namespace GameClient;

/// <summary>Something that the player can own or receive.</summary>
public class ItemData
{
    public int ID;
}
