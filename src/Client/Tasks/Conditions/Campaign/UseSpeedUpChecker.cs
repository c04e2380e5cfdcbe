namespace GameClient;

public sealed class UseSpeedUpChecker() : CountingChecker(EventEnum.Game_SpeedUp)
{
    protected override int Amount(EventEnum eventType, object[] args) => args is [_, int used, ..] ? used : 0;
}
