namespace GameClient;

/// <summary>A source of an item, shown as a row that leads there.</summary>
public interface IItemGetWay
{
    SpriteData GetIcon();
    string GetName();
    void BtnClick();

    /// <summary>Whether a tap would only tell what opens the source.</summary>
    bool IsLocked => false;

    /// <summary>Whether the item can be obtained there right now.</summary>
    bool ShowGreenPoint();
}
