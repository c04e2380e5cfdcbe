/*
 * Reads the player's current honour instead of a stored count, so progress can also fall.
 */
namespace GameClient;

public sealed class TotalImmortalHonourChecker : TaskChecker
{
    public override IReadOnlyList<EventEnum> EventEnums { get; } = [EventEnum.Player_HonourChange];
    public override int TaskProgress => Client.Me.Honour;
}
