namespace GameClient;

/// <summary>A number of slots needed in one bag.</summary>
public class BagRoom(int id, int room)
{
    public readonly int ID = id;
    public readonly BagData? Data = Client.Bag.GetBagDataByID(id);
    public int Room = room;
}
