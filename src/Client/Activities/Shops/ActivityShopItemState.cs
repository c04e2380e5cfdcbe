namespace GameClient;

/// <summary>The tag on a slot.</summary>
public enum ActivityShopItemState { Normal, HotSale, Recommend, Rare }
