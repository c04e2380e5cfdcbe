namespace GameUI;

/// <summary>The tab of <see cref="GuildMemberManagePage"/>, which every member may open.</summary>
public sealed class MemberManageButton : TextToggle;
