namespace GameUI;

/// <summary>The tab of <see cref="GuildModifyAnnPage"/>.</summary>
public sealed class GuildModifyAnnButton : GuildMasterTab;
