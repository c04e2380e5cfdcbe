/*
 * The answers of ArtifactIntensifier; Fail is for a request that was sent but did not succeed.
 */
namespace GameClient;

public enum ArtifactIntensifyState
{
    TargetIsMat,
    AlreadyMaxLevel,
    NoMat,
    MatAlreadyUse,
    MatNotUsed,
    MatCanNotUse,
    ExpFull,
    NoGold,
    OK,
    Fail,
}
