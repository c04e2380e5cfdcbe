/*
 * Numbers a server's conditions from 1, so the default 0 matches none.
 */
namespace GameClient;

public enum ServerState
{
    NewServer = 1,
    Smooth,
    Full,
    Repairing,
}
