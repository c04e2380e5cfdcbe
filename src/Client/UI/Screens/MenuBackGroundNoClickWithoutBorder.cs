namespace GameUI;

/// <summary>The background of menus that fill the screen to its edges.</summary>
public class MenuBackGroundNoClickWithoutBorder : BaseItem;
