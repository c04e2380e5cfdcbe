namespace GameUI;

/// <summary>A part of a screen with no behaviour of its own.</summary>
public class CommonItem : BaseItem;
