/*
 * Sums the second argument of each Game_SpeedUp event, and lists the task only while the campaign
 * offers speed-up.
 */
namespace GameClient;

public sealed class UseSpeedUpChecker() : CountingChecker(EventEnum.Game_SpeedUp)
{
    public override bool IsShow(TaskInfo taskInfo) => base.IsShow(taskInfo) && Client.Campaign.OffersSpeedUp;

    protected override int Amount(EventEnum eventType, object[] args) => args is [_, int used, ..] ? used : 0;
}
