namespace GameUI;

/// <summary>A title behind which a row of buffs is folded. It only shows when there are any.</summary>
public class BuffFold : Component;
