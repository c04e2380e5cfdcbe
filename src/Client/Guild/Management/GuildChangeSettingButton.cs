namespace GameUI;

/// <summary>The tab of <see cref="GuildOptionPage"/>.</summary>
public sealed class GuildChangeSettingButton : GuildMasterTab;
