namespace GameUI;

/// <summary>What lies behind most menus.</summary>
public class MenuBackGroundNoClick : BaseItem;
