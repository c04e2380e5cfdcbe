/*
 * Names three sound events; None is 0, the default value.
 */
namespace GameClient;

public enum AudioEvent
{
    None,
    OnClick,
    OnEnable,
}
