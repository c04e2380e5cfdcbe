namespace GameUI;

/// <summary>The morning sky behind the guild's menus.</summary>
public sealed class GuildMenuBackGroundNoClick : BaseItem;
