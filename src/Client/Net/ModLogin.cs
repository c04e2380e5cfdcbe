/*
 * Holds the account's LoginInfo, which starts as a fresh object, not null.
 */
namespace GameClient;

public class ModLogin : ClientModule
{
    public LoginInfo Info { get; internal set; } = new();
}
