namespace GameClient;

/// <summary>A place where an item can be won, as a line that leads there.</summary>
public interface IItemGetWay
{
    SpriteData GetIcon();
    string GetName();
    void BtnClick();

    /// <summary>The item can be had there right now.</summary>
    bool ShowGreenPoint();
}
