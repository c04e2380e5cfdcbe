/*
 * The answers of GetResetSkillStatus, of which only OK lets ResetSkill send its request.
 */
namespace GameClient;

public enum ArtifactResetSkillStatus
{
    IsMat,
    AllLocked,
    NoGold,
    NoLock,
    OK,
}
