namespace GameClient;

/// <summary>The same values as <see cref="GiftPackageState"/>.</summary>
public enum GrowthFundState { Limited, Locked, NoOrder, PayNotEnable, IsPaying, CanBuy }
