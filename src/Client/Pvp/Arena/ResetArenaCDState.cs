/*
 * Names the outcomes of GetResetCDState, which tests them in this order.
 */
namespace GameClient;

public enum ResetArenaCDState { NotInCD, NoGem, CanReset }
