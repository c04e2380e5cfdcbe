namespace GameUI;

/// <summary>The background of most menus.</summary>
public class MenuBackGroundNoClick : BaseItem;
