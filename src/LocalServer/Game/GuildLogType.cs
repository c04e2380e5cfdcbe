namespace Server.Game;

/// <summary>The kinds of entries in a guild's log, numbered as the client reads them.</summary>
enum GuildLogType
{
    Create = 1, ChangeNotice, ChangeSetting, MemberEnter, AcceptMember, DutyChange, MemberLeave, KickoutMember, ChangeMaster,
    GetReward, AddExp, LevelUp, ApplyMaster, ChangeName, ChangeInvition = 16,
}
