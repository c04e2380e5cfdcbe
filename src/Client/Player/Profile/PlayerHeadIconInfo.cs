namespace GameClient;

/// <summary>An avatar that an item grants.</summary>
public sealed class PlayerHeadIconInfo(ItemData item) : ProfileEntry(item.Icon.Content, item.Icon.Content.ID, item);
