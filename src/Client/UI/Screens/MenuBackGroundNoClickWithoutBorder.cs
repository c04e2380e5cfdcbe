namespace GameUI;

/// <summary>What lies behind menus that fill the screen to its edges.</summary>
public class MenuBackGroundNoClickWithoutBorder : BaseItem;
