namespace GameClient;

public sealed class WorshipChecker() : CountingChecker(EventEnum.Achieve_Worship);
