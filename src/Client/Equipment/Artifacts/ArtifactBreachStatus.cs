/*
 * The answers of GetBreachStatus, of which only OK lets Breach send its request.
 */
namespace GameClient;

public enum ArtifactBreachStatus
{
    IsMat,
    ExpNotFull,
    NoMat,
    OK,
}
