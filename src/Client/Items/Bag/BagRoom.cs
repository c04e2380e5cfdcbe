namespace GameClient;

/// <summary>Rooms that are needed in a bag.</summary>
public class BagRoom(int id, int room)
{
    public readonly int ID = id;
    public readonly BagData? Data = Client.Bag.GetBagDataByID(id);
    public int Room = room;
}
