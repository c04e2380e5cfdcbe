/*
 * Names the kinds of log entry by which GuildLog.GetDescription picks its sentence; Unknown is the
 * fallback when an entry's type is read.
 */
namespace GameClient;

public enum GuildLogType
{
    Unknown,
    Create,
    ChangeNotice,
    ChangeSetting,
    MemberEnter,
    AcceptMember,
    DutyChange,
    MemberLeave,
    KickoutMember,
    ChangeMaster,
    GetReward,
    AddExp,
    LevelUp,
    ApplyMaster,
    ChangeName,
    BuildSpeed,
    ChangeInvition,
}
